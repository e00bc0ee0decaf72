import type { Brand } from '../../source/catalog-data/brands/brand.schema';
import type { Collection } from '../../source/catalog-data/collections/collection.schema';
import type { Material } from '../../source/catalog-data/materials/material.schema';
import type { SeasonShort } from '../../source/catalog-data/seasons/season.schema';
import type { Audiences } from '../../source/catalog-data/sections/section.schema';
import type { Tag } from '../../source/catalog-data/tags/tag.schema';
import { brandPicture, type ProductColour } from '../pictures/names';
import { SITE, text, type Kept, type Text } from '../texts';
import { ACCESSORIES, CLOTHES, everybody, SHOES } from './sections.seed';

const only = (...audiences: (keyof Audiences)[]): Audiences => ({
  male: audiences.includes('male'),
  female: audiences.includes('female'),
  child: audiences.includes('child'),
  unisex: audiences.includes('unisex'),
});

export const createColors = (): Record<ProductColour, Text> => ({
  white: text('Білий', 'Белый'),
  black: text('Чорний', 'Черный'),
  blue: text('Синій', 'Синий'),
  red: text('Червоний', 'Красный'),
  lightgray: text('Сірий', 'Серый'),
  lightskyblue: text('Блакитний', 'Голубой'),
  forestgreen: text('Зелений', 'Зеленый'),
  'temno-siniy': text('Темно-синій', 'Темно-синий'),
  bordoviy: text('Бордовий', 'Бордовый'),
  zolotiy: text('Золотий', 'Золотой'),
  sribniy: text('Срібний', 'Серебряный'),
  riznokoloroviy: text('Різнокольоровий', 'Разноцветный'),
});

function brand(id: number, name: string, gender: Audiences, position: number, onlyZelvora = false): Brand {
  const unique = name.toLowerCase();
  const src = SITE + brandPicture(unique);
  const image = { src, width: 320, height: 160 };
  return { id, unique, name, gender, position, onlyZelvora, published: true, image, imageOriginal: src };
}

export const createBrands = (): Brand[] => [
  brand(1, 'Murvento', everybody, 1),
  brand(2, 'Klyvar', everybody, 2),
  brand(3, 'Sontreg', only('male', 'female', 'unisex'), 4),
  brand(4, 'Ostrella', only('female'), 5),
  brand(5, 'Drivako', only('male'), 6),
  brand(6, 'Belquor', only('child'), 7),
  brand(7, 'Tremolin', everybody, 8),
  brand(8, 'Vaskiro', everybody, 3, true),
];

const season = (
  id: number,
  unique: string,
  name: Text,
  position: number | null,
  discount: number | null,
): Kept<SeasonShort> => ({
  id,
  unique,
  name,
  position,
  discount,
  key: position === null ? 0 : 1,
  trash: 0,
  gender: { male: true, female: true, child: true },
});

export const createSeasons = (): Kept<SeasonShort>[] => [
  season(1, 'vesna-lito', text('Весна-літо', 'Весна-лето'), 1, null),
  season(2, 'osin-zyma', text('Осінь-зима', 'Осень-зима'), 2, null),
  season(3, 'bazova-kolektsiya', text('Базова колекція', 'Базовая коллекция'), 3, null),
  season(4, 'mynulyj-sezon', text('Минулий сезон', 'Прошлый сезон'), 4, 30),
  season(5, 'arkhiv', text('Архів', 'Архив'), null, 50),
];

const tag = (
  id: number,
  unique: string,
  name: Text,
  declination: Text,
  fields: Partial<Kept<Tag>> = {},
): Kept<Tag> => ({
  id,
  unique,
  name,
  declination,
  key: true,
  parentId: null,
  sectionsIds: [],
  gender: everybody,
  ...fields,
});

export const createTags = (): Kept<Tag>[] => [
  tag(1, 'dlya-bihu', text('Для бігу', 'Для бега'), text('для бігу', 'для бега')),
  tag(2, 'dlya-trenuvan', text('Для тренувань', 'Для тренировок'), text('для тренувань', 'для тренировок')),
  tag(3, 'dlya-mista', text('Для міста', 'Для города'), text('для міста', 'для города')),
  tag(4, 'dlya-hir', text('Для гір', 'Для гор'), text('для гір', 'для гор')),
  tag(
    5,
    'vodonepronykni',
    text('Водонепроникні', 'Водонепроницаемые'),
    text('з захистом від води', 'с защитой от воды'),
    {
      key: false,
      sectionsIds: [SHOES, 101, 102, 111, CLOTHES, 151, 201],
    },
  ),
  tag(6, 'z-kapyushonom', text('З капюшоном', 'С капюшоном'), text('з капюшоном', 'с капюшоном'), {
    key: false,
    sectionsIds: [CLOTHES, 151, 155],
  }),
  tag(
    7,
    'dlya-noutbuka',
    text('З відділенням для ноутбука', 'С отделением для ноутбука'),
    text('з відділенням для ноутбука', 'с отделением для ноутбука'),
    {
      key: false,
      sectionsIds: [ACCESSORIES, 201],
    },
  ),
];

const material = (id: number, unique: string, name: Text, declination: Text): Kept<Material> => ({
  id,
  unique,
  name,
  declination,
});

export const createMaterials = (): Kept<Material>[] => [
  material(1, 'bavovna', text('Бавовна', 'Хлопок'), text('з бавовни', 'из хлопка')),
  material(2, 'poliester', text('Поліестер', 'Полиэстер'), text('з поліестеру', 'из полиэстера')),
  material(3, 'elastan', text('Еластан', 'Эластан'), text('з еластаном', 'с эластаном')),
  material(
    4,
    'shkira',
    text('Натуральна шкіра', 'Натуральная кожа'),
    text('з натуральної шкіри', 'из натуральной кожи'),
  ),
  material(5, 'zamsha', text('Замша', 'Замша'), text('із замші', 'из замши')),
  material(6, 'tekstyl', text('Текстиль', 'Текстиль'), text('з текстилю', 'из текстиля')),
  material(7, 'nejlon', text('Нейлон', 'Нейлон'), text('з нейлону', 'из нейлона')),
  material(8, 'vovna', text('Вовна мериноса', 'Шерсть мериноса'), text('з вовни мериноса', 'из шерсти мериноса')),
  material(9, 'huma', text('Гума', 'Резина'), text('з гуми', 'из резины')),
];

export const createCollections = (): Kept<Collection>[] => [
  { id: 1, unique: 'ranok-u-parku', name: text('Ранок у парку', 'Утро в парке'), gender: everybody },
  { id: 2, unique: 'polonyna', name: text('Полонина', 'Полонина'), gender: everybody },
  {
    id: 3,
    unique: 'nichne-misto',
    name: text('Нічне місто', 'Ночной город'),
    gender: only('male', 'female', 'unisex'),
  },
  { id: 4, unique: 'velyka-pererva', name: text('Велика перерва', 'Большая перемена'), gender: only('child') },
];

export const createCountries = () => [
  { id: 1, unique: 'ukrayina', name: text('Україна', 'Украина') },
  { id: 2, unique: 'vyetnam', name: text("В'єтнам", 'Вьетнам') },
  { id: 3, unique: 'turechchyna', name: text('Туреччина', 'Турция') },
  { id: 4, unique: 'portuhaliya', name: text('Португалія', 'Португалия') },
];

const technology = (id: number, brandId: number, sectionId: number, name: string, description: Text) => ({
  id,
  brandId,
  sectionId,
  name,
  description,
  mainImageId: id,
  langId: 1,
  dateCreate: '2024-03-01T09:00:00+02:00',
});

export const createTechnologies = () => [
  technology(
    1,
    1,
    SHOES,
    'Vitrolegs',
    text('Верх із тунелями, якими проходить повітря.', 'Верх с туннелями, по которым проходит воздух.'),
  ),
  technology(
    2,
    2,
    SHOES,
    'Stribun',
    text('Піна підошви, що повертає енергію кроку.', 'Пена подошвы, возвращающая энергию шага.'),
  ),
  technology(
    3,
    7,
    SHOES,
    'Chipkolap',
    text('Протектор, що тримає на мокрому камені.', 'Протектор, который держит на мокром камне.'),
  ),
  technology(
    4,
    3,
    CLOTHES,
    'Suhovij',
    text('Тканина, що відводить вологу за лічені хвилини.', 'Ткань, отводящая влагу за считаные минуты.'),
  ),
  technology(
    5,
    8,
    CLOTHES,
    'Teplohrij',
    text('Утеплювач, що гріє навіть мокрим.', 'Утеплитель, который греет даже мокрым.'),
  ),
];
