import { CHILD, FEMALE, MALE, UNISEX } from '../../../catalog-data/products/product.constants';
import { drawOutline, type Point } from './outline';

/**
 * The position of a measuring tape around the body: how far down it is, and how far it reaches to either side of the
 * middle.
 */
type Tape = readonly [y: number, reach: number];

/** A drawing of a person, 300 units high, whose middle is at x = 0. */
export type Figure = {
  body: string;
  head: { rx: number; ry: number };
  hair: string;
  /** Lies behind head and neck. */
  longHair?: string;
  /** Around head, chest, waist and hips. */
  tapes: readonly [Tape, Tape, Tape, Tape];
};

const mirror = (half: Point[]) => drawOutline([...half, ...[...half].reverse().map(([x, y]): Point => [-x, y])]);

// In each figure, the points outline half of the body: from the neck over the arm to the foot, and up inside the leg.
const man: Figure = {
  // prettier-ignore
  body: mirror([
    [8, 34], [8, 43], [14, 49], [28, 54], [37, 60], [41, 74], [43, 92], [46, 113], [49, 132], [51, 148], [54, 160],
    [51, 171], [47, 167], [46, 150], [42, 132], [37, 112], [33, 94], [29, 78], [28, 94], [26, 112], [26, 124],
    [27, 138], [28, 152], [28, 174], [26, 198], [22, 222], [22, 242], [17, 266], [14, 285], [18, 294], [20, 299],
    [12, 300], [7, 297], [7, 284], [7, 262], [6, 240], [6, 222], [4, 196], [0, 164],
  ]),
  head: { rx: 15, ry: 20 },
  hair: 'M-16 22C-18-8 18-8 16 22L13 13C6 8-6 8-13 13z',
  tapes: [
    [15, 14.6],
    [86, 28],
    [120, 26],
    [152, 28],
  ],
};

const woman: Figure = {
  // prettier-ignore
  body: mirror([
    [6, 36], [6, 44], [10, 49], [22, 54], [31, 60], [35, 74], [36, 92], [39, 112], [43, 130], [47, 147], [50, 159],
    [47, 170], [43, 166], [42, 150], [37, 132], [32, 112], [28, 94], [25, 79], [25, 90], [22, 103], [20, 115],
    [22, 129], [27, 145], [29, 160], [27, 182], [23, 204], [19, 224], [19, 242], [14, 264], [11, 284], [15, 294],
    [17, 299], [10, 300], [5, 297], [6, 284], [6, 262], [5, 242], [5, 224], [4, 200], [0, 168],
  ]),
  head: { rx: 13.5, ry: 19 },
  hair: 'M-15 22C-17-7 17-7 15 22C12 13 4 13-1 7C-4 13-12 14-15 22z',
  longHair: 'M0-2C-22-2-17 24-20 45C-12 51 12 51 20 45C17 24 22-2 0-2z',
  tapes: [
    [16, 13.4],
    [86, 25],
    [114, 20],
    [156, 29],
  ],
};

const child: Figure = {
  // prettier-ignore
  body: mirror([
    [8, 50], [8, 60], [13, 66], [25, 71], [34, 78], [38, 92], [41, 110], [45, 128], [50, 144], [54, 157], [56, 168],
    [52, 176], [47, 171], [46, 158], [41, 144], [36, 128], [32, 112], [29, 98], [28, 112], [28, 126], [28, 138],
    [29, 152], [30, 166], [30, 184], [28, 206], [25, 226], [25, 244], [20, 264], [17, 282], [21, 292], [24, 298],
    [14, 300], [8, 297], [8, 282], [8, 264], [8, 244], [7, 228], [5, 204], [0, 178],
  ]),
  head: { rx: 21, ry: 28 },
  hair: 'M-22 30C-25-11 25-11 22 30L18 19C10 14-2 18-6 12C-8 17-14 18-18 20z',
  tapes: [
    [22, 20.4],
    [106, 28.5],
    [138, 28],
    [166, 30],
  ],
};

/** The figures by a product's `sex`. */
export const figures: Record<string, Figure | undefined> = {
  [MALE]: man,
  [FEMALE]: woman,
  [CHILD]: child,
  [UNISEX]: man,
};
