import { box, mirror, repeat } from '../geometry';
import { line, moveMarks, panel, type Marks, type Part } from '../marks';

/** A left sleeve or leg, and its mirror image on the right. */
export function limbs(left: Omit<Part, 'back'>): [Part, Part] {
  return [
    { ...left, side: -1 },
    { ...left, side: 1, outline: mirror(left.outline), front: moveMarks(left.front, mirror) },
  ];
}

export const ribbing = (left: number, right: number, top: number, bottom: number, colour: string, step = 10): Marks => [
  panel(box(left, top, right, bottom), colour),
  line(
    repeat(`M${left},${top + 3}L${left},${bottom}`, Math.ceil((right - left) / step), step, 0),
    '#0b1020',
    step / 3.5,
    0.14,
  ),
];
