import { oval, repeat, times, type Path } from '../geometry';
import { BLACK, darken, WHITE, type Look } from '../look';
import { dim, fill, line, panel, seam, shade, stitch, type Marks } from '../marks';

/**
 * `edge` completes the outline of a shoe. It runs from the toe at 754,452 along the ground to the heel at 72,445, where
 * the outline begins.
 */
export type Sole = { edge: Path; marks: Marks };

export const GUM = '#c48a4d';
const below = (top: Path) => `${top}L790,600 20,600Z`;

export function foamSole({ accent, second, pick }: Look): Sole {
  const top = 'M20,436L72,440C140,428 200,452 290,464C400,478 480,488 580,482C660,476 720,462 754,450L790,440';
  const sculpting = pick<Marks>(
    [
      shade('M60,500C160,470 260,520 400,506C300,536 170,498 60,500Z', 0.14),
      shade('M380,524C500,500 600,520 720,484C620,530 500,516 380,524Z', 0.12),
      fill('M46,488C100,462 170,470 250,490C170,484 110,486 40,506Z', accent),
    ],
    [
      panel('M108,488L244,496C264,498 264,526 244,526L104,524C82,522 84,488 108,488Z', accent),
      line(repeat('M116,497L112,516', 6, 25, 0.8), '#0b1020', 7, 0.25),
      seam('M290,508C420,522 600,524 736,478', 0.18),
    ],
    [
      fill('M30,512C160,486 250,500 340,524C420,544 470,548 520,570L30,570Z', accent),
      line(repeat('M470,504L452,540', 5, 42, -2), '#0b1020', 6, 0.12),
    ],
    [
      times(8, (index) =>
        shade(
          oval(104 + index * 70, 504 + Math.min(index, 4) * 4 - Math.max(index - 5, 0) * 4, 23 - index, 15 - index),
          0.2,
        ),
      ),
    ],
  );
  return {
    edge: 'C768,462 762,482 745,496C700,535 630,557 550,558L140,558C90,556 48,546 40,520C42,495 56,465 72,445',
    marks: [
      panel(below(top), WHITE),
      dim(oval(380, 570, 440, 70), 0.2),
      sculpting,
      fill(
        'M30,530C80,546 140,546 270,546L300,570 30,570ZM400,570L424,546C560,550 660,538 760,466L790,570Z',
        darken(second, 0.45),
      ),
    ],
  };
}

export function flatSole({ accent, thread, pick }: Look, tread = pick(GUM, accent, GUM)): Sole {
  return {
    edge: 'C764,466 764,496 756,512C740,530 660,538 580,538L96,538C72,538 62,530 61,512C60,490 62,462 72,445',
    marks: [
      panel(below('M20,456L70,458C240,470 560,482 756,460L790,456'), WHITE),
      stitch('M66,474C240,486 560,497 760,475', thread),
      fill(below('M20,508L62,510C240,520 600,524 760,500L790,496'), tread),
      line(repeat('M92,526L92,540', 26, 25, 0), '#0b1020', 4, 0.18),
    ],
  };
}

export function lugSole({ accent, pick }: Look, foam: string): Sole {
  const lugs = (from: number, count: number) =>
    times(count, (index) => from - index * 54)
      .map((x) => `L${x},548 ${x - 5},566 ${x - 35},566 ${x - 40},548`)
      .join('');
  return {
    edge: `C768,464 768,490 756,506L744,526 716,538 706,528 694,533 690,550 654,560 646,544${lugs(632, 5)}L350,536 300,536${lugs(272, 4)}C50,544 46,520 50,500C52,480 60,460 72,445`,
    marks: [
      panel(
        below('M20,440L72,442C150,436 210,456 290,466C400,478 500,486 580,482C660,478 720,466 754,452L790,440'),
        foam,
      ),
      pick<Marks>(
        line('M70,482C150,474 220,494 300,498', accent, 8),
        line(repeat('M104,470L88,502', 4, 34, 3), accent, 9),
        seam('M56,484C200,478 420,522 750,478'),
      ),
      panel(below('M20,512L120,514 150,524 270,524 320,510 390,526C540,530 660,524 730,490L756,440 790,440'), BLACK),
    ],
  };
}
