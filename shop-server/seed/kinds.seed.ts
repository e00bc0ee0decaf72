import type { ProductColour, ProductKind } from '../pictures/names';
import { text, type Text } from '../texts';
import { ACCESSORY, ADULT_CLOTHES, ADULT_SHOES, CHILD_CLOTHES, CHILD_SHOES } from './sizes.seed';

export type Sex = 'male' | 'female' | 'child' | 'unisex';

/** What the goods of one section have in common. */
export type Kind = {
  sectionId: number;
  typeId: number;
  /** Model names; there are as many models as names. */
  names: (string | Text)[];
  sexes: readonly Sex[];
  colours: readonly ProductColour[];
  prices: [lowest: number, highest: number];
  natureSeasons: readonly string[];
  tags: readonly string[];
  materials: readonly number[];
  composition: Text;
  description: Text;
  sizes: Partial<Record<Sex, Sizes>>;
};
type Sizes = { gridId: number; sizes: string[] };

const centimetres = (from: number, to: number) =>
  Array.from({ length: (to - from) * 2 + 1 }, (_, step) => String(from + step / 2));

const shoes: Kind['sizes'] = {
  male: { gridId: ADULT_SHOES, sizes: centimetres(25, 30) },
  female: { gridId: ADULT_SHOES, sizes: centimetres(22, 26) },
  unisex: { gridId: ADULT_SHOES, sizes: centimetres(23, 29) },
  child: { gridId: CHILD_SHOES, sizes: centimetres(16, 24) },
};
const adultClothes = { gridId: ADULT_CLOTHES, sizes: ['S', 'M', 'L', 'XL', '2XL', '3XL'] };
const clothes: Kind['sizes'] = {
  male: adultClothes,
  female: { gridId: ADULT_CLOTHES, sizes: ['XS', 'S', 'M', 'L', 'XL'] },
  unisex: { gridId: ADULT_CLOTHES, sizes: ['XS', ...adultClothes.sizes] },
  child: { gridId: CHILD_CLOTHES, sizes: ['98-104', '110-116', '122-128', '134-140', '146-152'] },
};
const accessory = (...sizes: string[]): Kind['sizes'] => {
  const all = { gridId: ACCESSORY, sizes };
  return { male: all, female: all, unisex: all, child: all };
};

const grown = ['male', 'female'] as const;
const everyone = ['child', 'male', 'female', 'unisex', 'male', 'female'] as const;
const bright: readonly ProductColour[] = [
  'white',
  'black',
  'blue',
  'red',
  'lightgray',
  'lightskyblue',
  'forestgreen',
  'temno-siniy',
  'riznokoloroviy',
];
const calm: readonly ProductColour[] = [
  'black',
  'temno-siniy',
  'lightgray',
  'forestgreen',
  'bordoviy',
  'blue',
  'white',
];

export const kinds: Record<ProductKind, Kind> = {
  krosivki: {
    sectionId: 101,
    typeId: 1,
    names: [
      'Ranok 2',
      'Vihola',
      'Lehit 4',
      'Promin',
      'Dovbush Lite',
      'Tempomir',
      'Hvylya 3',
      'Zorepad',
      'Strybok',
      'Kvartal',
      'Bulvar 90',
      'Alejka',
      'Sprynt',
      'Vitryak',
      'Ostriv',
      'Mist 5',
      'Kilometr',
      'Iskra',
      'Polit 2',
      'Nytka',
    ],
    sexes: everyone,
    colours: [...bright, 'zolotiy', 'sribniy'],
    prices: [1690, 7990],
    natureSeasons: ['summer', 'demiSeason', 'allSeason'],
    tags: ['dlya-bihu', 'dlya-mista'],
    materials: [6, 2, 9],
    composition: text(
      'Верх: текстиль 80 %, поліуретан 20 %. Підошва: гума.',
      'Верх: текстиль 80 %, полиуретан 20 %. Подошва: резина.',
    ),
    description: text(
      'Легкі кросівки для щоденних пробіжок і довгих прогулянок. М’яка піна під п’ятою гасить удар, а сітчастий верх дає ногам дихати навіть у спеку.',
      'Лёгкие кроссовки для ежедневных пробежек и долгих прогулок. Мягкая пена под пяткой гасит удар, а сетчатый верх даёт ногам дышать даже в жару.',
    ),
    sizes: shoes,
  },
  'krosivki-trejl': {
    sectionId: 111,
    typeId: 2,
    names: ['Skelya', 'Hrebin 2', 'Kamenyar', 'Perehin', 'Plaj', 'Korinnya'],
    sexes: grown,
    colours: ['black', 'forestgreen', 'red', 'blue', 'lightgray', 'bordoviy'],
    prices: [2890, 9490],
    natureSeasons: ['demiSeason', 'allSeason'],
    tags: ['dlya-bihu', 'dlya-hir', 'vodonepronykni'],
    materials: [6, 7, 9],
    composition: text(
      'Верх: нейлон, текстиль. Підошва: гума з глибоким протектором.',
      'Верх: нейлон, текстиль. Подошва: резина с глубоким протектором.',
    ),
    description: text(
      'Кросівки для бігу стежками. Глибокий протектор тримає на мокрому камені й глині, посилений носок береже пальці від коріння.',
      'Кроссовки для бега по тропам. Глубокий протектор держит на мокром камне и глине, усиленный носок бережёт пальцы от корней.',
    ),
    sizes: shoes,
  },
  cherevyky: {
    sectionId: 102,
    typeId: 3,
    names: ['Zymohor', 'Snihovij', 'Karbid Mid', 'Bereh', 'Moroz 30', 'Hutsul', 'Brukivka', 'Lis Mid', 'Kryha'],
    sexes: everyone,
    colours: ['black', 'temno-siniy', 'bordoviy', 'forestgreen', 'lightgray', 'sribniy'],
    prices: [2490, 11900],
    natureSeasons: ['winter', 'demiSeason'],
    tags: ['dlya-hir', 'dlya-mista', 'vodonepronykni'],
    materials: [4, 5, 9],
    composition: text(
      'Верх: натуральна шкіра. Підкладка: вовна. Підошва: гума.',
      'Верх: натуральная кожа. Подкладка: шерсть. Подошва: резина.',
    ),
    description: text(
      'Теплі черевики для снігу та сльоти. Висока халява підтримує гомілку, мембрана не пускає воду, а підошва не дубіє на морозі.',
      'Тёплые ботинки для снега и слякоти. Высокое голенище поддерживает голень, мембрана не пускает воду, а подошва не дубеет на морозе.',
    ),
    sizes: shoes,
  },
  sandali: {
    sectionId: 103,
    typeId: 4,
    names: ['Lyman', 'Pisok', 'Kosa', 'Hidro', 'Solonchak', 'Bryz'],
    sexes: ['female', 'child'],
    colours: ['black', 'white', 'blue', 'red', 'lightskyblue', 'zolotiy', 'riznokoloroviy'],
    prices: [790, 3490],
    natureSeasons: ['summer'],
    tags: ['dlya-mista'],
    materials: [7, 9],
    composition: text('Ремінці: нейлон. Підошва: гума.', 'Ремешки: нейлон. Подошва: резина.'),
    description: text(
      'Сандалі, які не шкода намочити. М’які ремінці регулюються одним рухом, рельєфна устілка не дає стопі ковзати.',
      'Сандалии, которые не жалко намочить. Мягкие ремешки регулируются одним движением, рельефная стелька не даёт стопе скользить.',
    ),
    sizes: shoes,
  },
  zal: {
    sectionId: 104,
    typeId: 5,
    names: ['Parket', 'Ryvok 2', 'Shtanha', 'Arena', 'Svystok', 'Zala Pro', 'Krosfitar', 'Tajm-Aut'],
    sexes: everyone,
    colours: bright,
    prices: [1490, 5990],
    natureSeasons: ['allSeason'],
    tags: ['dlya-trenuvan'],
    materials: [6, 9],
    composition: text(
      'Верх: текстиль. Підошва: світла гума, що не лишає слідів.',
      'Верх: текстиль. Подошва: светлая резина, не оставляющая следов.',
    ),
    description: text(
      'Стійкі кросівки для залу: пласка підошва для ваги, бокова підтримка для різких поворотів і гума, що не маже паркет.',
      'Устойчивые кроссовки для зала: плоская подошва для веса, боковая поддержка для резких поворотов и резина, которая не пачкает паркет.',
    ),
    sizes: shoes,
  },
  kurtky: {
    sectionId: 151,
    typeId: 6,
    names: ['Hurtovyna', 'Tuman 2L', 'Zlyva', 'Lyutyj', 'Pereval', 'Vitrolam', 'Sichen', 'Khmara', 'Obrij'],
    sexes: everyone,
    colours: [...calm, 'red', 'lightskyblue'],
    prices: [1990, 12000],
    natureSeasons: ['winter', 'demiSeason'],
    tags: ['dlya-mista', 'dlya-hir', 'vodonepronykni', 'z-kapyushonom'],
    materials: [7, 2],
    composition: text(
      'Верх: нейлон 100 %. Утеплювач: поліестер 100 %.',
      'Верх: нейлон 100 %. Утеплитель: полиэстер 100 %.',
    ),
    description: text(
      'Куртка, що тримає тепло й не тримає в русі. Тканина відводить воду, капюшон сідає поверх шапки, а кишені застібаються на блискавку.',
      'Куртка, которая держит тепло и не держит в движении. Ткань отводит воду, капюшон садится поверх шапки, а карманы застёгиваются на молнию.',
    ),
    sizes: clothes,
  },
  futbolky: {
    sectionId: 152,
    typeId: 7,
    names: ['Bazova', 'Finish', 'Start', 'Lito', 'Puls', 'Kolo', 'Marafon', 'Hol', 'Suhodil'],
    sexes: everyone,
    colours: [...bright, 'bordoviy'],
    prices: [450, 1890],
    natureSeasons: ['summer', 'allSeason'],
    tags: ['dlya-trenuvan', 'dlya-bihu'],
    materials: [1, 2, 3],
    composition: text('Бавовна 60 %, поліестер 40 %.', 'Хлопок 60 %, полиэстер 40 %.'),
    description: text(
      'Футболка, яка сохне швидше, ніж ви встигаєте розім’ятися. Плоскі шви не труть, а тканина не просвічує.',
      'Футболка, которая сохнет быстрее, чем вы успеваете размяться. Плоские швы не натирают, а ткань не просвечивает.',
    ),
    sizes: clothes,
  },
  bih: {
    sectionId: 153,
    typeId: 8,
    names: ['Krok', 'Rozminka', 'Dystantsiya', 'Temp 2', 'Vechir', 'Obhin'],
    sexes: everyone,
    colours: ['black', 'temno-siniy', 'lightgray', 'blue', 'forestgreen'],
    prices: [890, 3790],
    natureSeasons: ['demiSeason', 'allSeason'],
    tags: ['dlya-bihu', 'dlya-trenuvan'],
    materials: [2, 3],
    composition: text('Поліестер 88 %, еластан 12 %.', 'Полиэстер 88 %, эластан 12 %.'),
    description: text(
      'Штани для бігу з еластичної тканини. Кишеня на спині тримає ключі, світловідбивні смуги видно здалеку.',
      'Брюки для бега из эластичной ткани. Карман на спине держит ключи, светоотражающие полосы видны издалека.',
    ),
    sizes: clothes,
  },
  termo: {
    sectionId: 154,
    typeId: 9,
    names: ['Druha Shkira', 'Zyma 200', 'Merynos', 'Mikroklimat', 'Nul'],
    sexes: everyone,
    colours: ['black', 'lightgray', 'temno-siniy', 'red'],
    prices: [690, 3190],
    natureSeasons: ['winter'],
    tags: ['dlya-trenuvan', 'dlya-hir'],
    materials: [8, 2, 3],
    composition: text(
      'Вовна мериноса 50 %, поліестер 45 %, еластан 5 %.',
      'Шерсть мериноса 50 %, полиэстер 45 %, эластан 5 %.',
    ),
    description: text(
      'Термобілизна, яка лягає другою шкірою: гріє на підйомнику, відводить вологу на спуску.',
      'Термобельё, которое ложится второй кожей: греет на подъёмнике, отводит влагу на спуске.',
    ),
    sizes: clothes,
  },
  hudi: {
    sectionId: 155,
    typeId: 10,
    names: ['Zatyshok', 'Dvir', 'Nedilya', 'Rajon', 'Bahattya', 'Veranda', 'Studiya'],
    sexes: everyone,
    colours: [...calm, 'riznokoloroviy'],
    prices: [1190, 4390],
    natureSeasons: ['demiSeason', 'allSeason'],
    tags: ['dlya-mista', 'z-kapyushonom'],
    materials: [1, 2],
    composition: text('Бавовна 80 %, поліестер 20 %.', 'Хлопок 80 %, полиэстер 20 %.'),
    description: text(
      'Худі з м’яким начосом і кишенею-кенгуру. У ньому тепло дорогою на тренування й затишно після нього.',
      'Худи с мягким начёсом и карманом-кенгуру. В нём тепло по дороге на тренировку и уютно после неё.',
    ),
    sizes: clothes,
  },
  ryukzaky: {
    sectionId: 201,
    typeId: 11,
    names: [
      text('Mandry 25 л', 'Mandry 25 л'),
      text('Офіс 18 л', 'Офис 18 л'),
      text('Школа 20 л', 'Школа 20 л'),
      text('Karpaty 40 л', 'Karpaty 40 л'),
      text('Місто 15 л', 'Город 15 л'),
    ],
    sexes: ['unisex', 'unisex', 'child', 'female'],
    colours: [...calm, 'red', 'riznokoloroviy'],
    prices: [890, 5190],
    natureSeasons: ['allSeason'],
    tags: ['dlya-mista', 'dlya-noutbuka', 'vodonepronykni'],
    materials: [7, 2],
    composition: text('Нейлон 100 %, підкладка: поліестер.', 'Нейлон 100 %, подкладка: полиэстер.'),
    description: text(
      'Рюкзак, у якому все має своє місце: відділення на двох замках, кишеня для пляшки та м’які лямки, що не врізаються в плечі.',
      'Рюкзак, в котором у всего есть своё место: отделение на двух замках, карман для бутылки и мягкие лямки, которые не врезаются в плечи.',
    ),
    sizes: accessory('UNI'),
  },
  shapky: {
    sectionId: 202,
    typeId: 12,
    names: [
      text('Іній', 'Иней'),
      text('Полярна', 'Полярная'),
      text('Бадьора', 'Бодрая'),
      text('Перший сніг', 'Первый снег'),
    ],
    sexes: ['unisex', 'female', 'child', 'male'],
    colours: [...calm, 'red', 'lightskyblue', 'riznokoloroviy'],
    prices: [290, 1190],
    natureSeasons: ['winter'],
    tags: ['dlya-mista'],
    materials: [8, 2],
    composition: text('Вовна 30 %, акрил 70 %.', 'Шерсть 30 %, акрил 70 %.'),
    description: text(
      'Шапка щільної в’язки з подвійною закоткою. Не сповзає на очі й не колеться.',
      'Шапка плотной вязки с двойным отворотом. Не сползает на глаза и не колется.',
    ),
    sizes: accessory('S', 'M', 'L'),
  },
  myachi: {
    sectionId: 203,
    typeId: 13,
    names: [
      text('Тайм, розмір 5', 'Тайм, размер 5'),
      text('Двір, розмір 5', 'Двор, размер 5'),
      text('Кубок, розмір 4', 'Кубок, размер 4'),
    ],
    sexes: ['unisex'],
    colours: ['white', 'red', 'blue', 'riznokoloroviy', 'forestgreen', 'black'],
    prices: [490, 2290],
    natureSeasons: ['allSeason'],
    tags: ['dlya-trenuvan'],
    materials: [9, 2],
    composition: text('Поліуретан, камера: гума.', 'Полиуретан, камера: резина.'),
    description: text(
      'М’яч, що летить туди, куди його послали. Зварені панелі не вбирають воду, камера довго тримає тиск.',
      'Мяч, который летит туда, куда его послали. Сварные панели не впитывают воду, камера долго держит давление.',
    ),
    sizes: accessory('UNI'),
  },
  shkarpetky: {
    sectionId: 204,
    typeId: 14,
    names: [
      text('Пара, 1 шт.', 'Пара, 1 шт.'),
      text('Тиждень, 3 пари', 'Неделя, 3 пары'),
      text('Довга дистанція', 'Длинная дистанция'),
    ],
    sexes: ['unisex', 'child', 'female'],
    colours: bright,
    prices: [150, 490],
    natureSeasons: ['allSeason'],
    tags: ['dlya-bihu', 'dlya-trenuvan'],
    materials: [1, 3],
    composition: text('Бавовна 78 %, поліамід 20 %, еластан 2 %.', 'Хлопок 78 %, полиамид 20 %, эластан 2 %.'),
    description: text(
      'Шкарпетки без товстих швів. Сітка зверху дихає, подвійна п’ята живе довго.',
      'Носки без толстых швов. Сетка сверху дышит, двойная пятка живёт долго.',
    ),
    sizes: accessory('S', 'M', 'L'),
  },
};
