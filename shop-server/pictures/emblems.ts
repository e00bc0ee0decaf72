import { move, oval, type Path } from './geometry';

// Each emblem is drawn in a square from -50 to 50.
const house = 'M-46,-36L46,-36 8,14 40,14 28,36 -46,36 -8,-14 -46,-14Z';
const emblems: Record<string, Path> = {
  murvento: 'M-56,32L-22,-34 -2,2 16,-22 56,32 28,32 16,12 -2,36 -20,6 -32,32Z',
  klyvar: 'M4,-50C30,-24 44,4 46,28L4,28ZM-6,-32L-6,28 -46,28C-26,10 -14,-10 -6,-32ZM-40,36L42,36 32,48 -30,48Z',
  sontreg: 'M-44,10C-44,-50 44,-50 44,10ZM-52,18L52,18 52,28 -52,28ZM-30,36L30,36 30,45 -30,45Z',
  ostrella: 'M0,-52Q8,-8 52,0Q8,8 0,52Q-8,8 -52,0Q-8,-8 0,-52Z',
  drivako: 'M22,-50L-42,10 -6,10 -22,50 42,-12 6,-12Z',
  belquor: oval(-24, -22, 21) + oval(24, -22, 21) + oval(-24, 26, 21) + oval(24, 26, 13),
  tremolin:
    'M-50,-18Q-25,-50 0,-28Q25,-6 50,-38L50,-14Q25,18 0,-4Q-25,-26 -50,6ZM-50,20Q-25,-12 0,10Q25,32 50,0L50,24Q25,56 0,34Q-25,12 -50,44Z',
  vaskiro: 'M-52,-30L-26,-30 0,16 26,-30 52,-30 0,52ZM0,-46L14,-26 0,-4 -14,-26Z',
};

/** The emblem of a brand, or that of the chain if the brand has none. */
export const emblem = (brand: string, x: number, y: number, size: number) =>
  move(Object.hasOwn(emblems, brand) ? emblems[brand]! : house, (u, v) => [x + (u * size) / 100, y + (v * size) / 100]);
