import { area, boxed, line, type Drawing, type Shape } from '../../components/icons/drawing';
import type { Language } from '../../core/languages/locales.constants';

type Words = Record<Language, string>;
type CareSymbol = { drawing: Drawing; meaning: Words };

const words = (ua: string, ru: string): Words => ({ ua, ru });
const symbol = (ua: string, ru: string, ...shapes: Shape[]): CareSymbol => ({
  drawing: boxed(40, 36, ...shapes),
  meaning: words(ua, ru),
});

const TUB = line('M3 7l4 21h26l4-21M4 12.5c2.7-3 5.3-3 8 0s5.3 3 8 0 5.3-3 8 0 5.3 3 8 0');
const HAND_IN_TUB = line(
  'M3 9l4 19h26l4-19M4 14c1.6-1.2 3-1.7 4.6-1.3M36 14c-1.6-1.3-3.2-1.8-5-1.3M32 2l-7 5c-1 .7-2 1-3.2 1.1l-4 .4c-1 .1-1.8.5-2.5 1.2l-5 5.4a1.7 1.7 0 0 0 2.4 2.4l5-4m0 0l-2.5 5.6a1.7 1.7 0 0 0 3 1.5l3.6-5.4c2.4-.2 4.2-1 6-2.5L37 5',
);
const TRIANGLE = line('M20 4l16 26H4z');
const SQUARE = line('M6 4h28v28H6z');
const DRUM = line('M9 18a11 11 0 1 0 22 0a11 11 0 1 0-22 0');
const IRON = line('M14 9h15.5a4 4 0 0 1 3.9 3.1L37 29H3c0-7.5 5-12 12.5-12h18.9');
const RING = line('M6 18a14 14 0 1 0 28 0a14 14 0 1 0-28 0');
const CROSS = line('M4 4l32 28M36 4L4 32');
const GENTLE = line('M8 33h24');

const dots = (y: number, ...xs: number[]) =>
  area(xs.map((x) => `M${x - 1.9} ${y}a1.9 1.9 0 1 0 3.8 0a1.9 1.9 0 1 0-3.8 0`).join(''));

// Digits and letters are drawn as strokes, not as text, so their size and weight don't depend on the phone's font.
const digits = {
  3: 'c.4-1 1.3-1.6 2.6-1.6 1.6 0 2.7.9 2.7 2.2s-1.1 2.2-2.9 2.2c2 0 3.2.9 3.2 2.4s-1.2 2.4-3 2.4c-1.4 0-2.4-.6-2.8-1.7',
  4: 'm4.2 5.9v-7.5l-4.6 5.3h6.2',
  0: 'm2.8-1.6c1.7 0 2.8 1.5 2.8 3.8s-1.1 3.8-2.8 3.8-2.8-1.5-2.8-3.8 1.1-3.8 2.8-3.8z',
};
const degrees = (tens: 3 | 4) => line(`M12.8 18.6${digits[tens]}M21.2 18.6${digits[0]}`);

/** The symbols on a garment's label and their meanings, grouped by treatment, such as washing or ironing. */
export const CARE_SYMBOLS: { title: Words; symbols: CareSymbol[] }[] = [
  {
    title: words('Прання', 'Стирка'),
    symbols: [
      symbol('Прати за температури до 30 °C', 'Стирать при температуре до 30 °C', TUB, degrees(3)),
      symbol('Прати за температури до 40 °C', 'Стирать при температуре до 40 °C', TUB, degrees(4)),
      symbol(
        'Риска під знаком: обрати делікатний режим',
        'Черта под знаком: выбрать деликатный режим',
        TUB,
        degrees(3),
        GENTLE,
      ),
      symbol('Прати лише руками, до 40 °C', 'Стирать только руками, до 40 °C', HAND_IN_TUB),
      symbol('Не прати', 'Не стирать', TUB, CROSS),
    ],
  },
  {
    title: words('Відбілювання', 'Отбеливание'),
    symbols: [
      symbol('Можна відбілювати', 'Можно отбеливать', TRIANGLE),
      symbol(
        'Відбілювати лише засобом без хлору',
        'Отбеливать только средством без хлора',
        TRIANGLE,
        line('M14.5 30l10.7-17.4M22 30l7-11.3'),
      ),
      symbol('Не відбілювати', 'Не отбеливать', TRIANGLE, CROSS),
    ],
  },
  {
    title: words('Сушіння', 'Сушка'),
    symbols: [
      symbol(
        'Сушити в машині за низької температури',
        'Сушить в машине при низкой температуре',
        SQUARE,
        DRUM,
        dots(18, 20),
      ),
      symbol(
        'Сушити в машині за звичайної температури',
        'Сушить в машине при обычной температуре',
        SQUARE,
        DRUM,
        dots(18, 16, 24),
      ),
      symbol('Не сушити в машині', 'Не сушить в машине', SQUARE, DRUM, CROSS),
      symbol('Сушити на мотузці', 'Сушить на верёвке', SQUARE, line('M20 9v18')),
      symbol(
        'Сушити, розклавши на рівній поверхні',
        'Сушить, разложив на ровной поверхности',
        SQUARE,
        line('M11 18h18'),
      ),
      symbol('Сушити в тіні', 'Сушить в тени', SQUARE, line('M6 13l9-9M6 21l17-17')),
    ],
  },
  {
    title: words('Прасування', 'Глажка'),
    symbols: [
      symbol('Прасувати до 110 °C, без пари', 'Гладить до 110 °C, без пара', IRON, dots(23, 20)),
      symbol('Прасувати до 150 °C', 'Гладить до 150 °C', IRON, dots(23, 16.5, 23.5)),
      symbol('Прасувати до 200 °C', 'Гладить до 200 °C', IRON, dots(23, 13.5, 20, 26.5)),
      symbol('Не прасувати', 'Не гладить', IRON, CROSS),
    ],
  },
  {
    title: words('Хімчистка', 'Химчистка'),
    symbols: [
      symbol(
        'Можна здавати в хімчистку',
        'Можно сдавать в химчистку',
        RING,
        line('M16.5 25V11.5h4.7a4 4 0 0 1 0 8h-4.7'),
      ),
      symbol(
        'Можна здавати в аквачистку',
        'Можно сдавать в аквачистку',
        RING,
        line('M12.5 12l3.7 12.5L20 13.5l3.8 11L27.5 12'),
      ),
      symbol('Не здавати в хімчистку', 'Не сдавать в химчистку', RING, CROSS),
    ],
  },
];
