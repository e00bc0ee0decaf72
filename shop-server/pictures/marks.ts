import { shift, type Path } from './geometry';

/** Something on the surface of a product: a patch of colour or, with a `width`, a line. */
export type Mark = {
  path: Path;
  colour: string;
  opacity?: number;
  width?: number;
  dash?: string;
  /** May reach over the edge of its part, as a lace does. */
  isLoose?: boolean;
};
export type Marks = Mark | false | Marks[];

/** One of the rounded bodies that form a product: a sleeve, a hood, a whole shoe. */
export type Part = {
  outline: Path;
  colour: string;
  /** Half the thickness of the part where it is widest. */
  depth: number;
  /** How much the thickness decreases where the outline is narrower: 1 for a sphere, less for a box-like part. */
  taper?: number;
  /** How far the part is in front of the axis around which the product is turned. */
  ahead?: number;
  /**
   * Only for one of a pair, such as sleeves: -1 for the left, 1 for the right. The one on the far side of a turned
   * product is drawn behind the other parts.
   */
  side?: number;
  /** Whether the marks are already drawn as they look on the turned product. */
  isTurned?: boolean;
  front: Marks;
  /**
   * The marks on the back, drawn as if seen from the front through the part. If absent, they are the same as on the
   * front.
   */
  back?: Marks;
};

export const fill = (path: Path, colour: string, opacity?: number): Mark => ({ path, colour, opacity });
export const line = (path: Path, colour: string, width: number, opacity?: number): Mark => ({
  path,
  colour,
  width,
  opacity,
});
export const moveMarks = (marks: Marks, to: (path: Path) => Path): Marks =>
  Array.isArray(marks) ? marks.map((mark) => moveMarks(mark, to)) : marks && { ...marks, path: to(marks.path) };
export const loose = (...marks: Mark[]) => marks.map((mark) => ({ ...mark, isLoose: true }));

export const shade = (path: Path, opacity = 0.12) => fill(path, '#0b1020', opacity);
/** Light and shadow that fade toward the edge. Gradients, because a blur takes too long to draw. */
export const glow = (path: Path, opacity = 0.25) => fill(path, 'url(#glow)', opacity);
export const dim = (path: Path, opacity = 0.25) => fill(path, 'url(#dim)', opacity);
export const mesh = (path: Path, opacity = 0.3) => fill(path, 'url(#mesh)', opacity);

export const seam = (path: Path, opacity = 0.28) => [
  line(shift(path, 1, 2), '#fff', 2, opacity / 2),
  line(path, '#0b1020', 2.2, opacity),
];
export const stitch = (path: Path, colour: string): Mark => ({ ...line(path, colour, 1.8, 0.75), dash: '6 6' });
/** A piece that is sewn on top. */
export const panel = (path: Path, colour: string) => [
  line(path, '#0b1020', 8, 0.08),
  line(path, '#0b1020', 3, 0.25),
  fill(path, colour),
];
export const cord = (path: Path, colour: string, width: number) => [
  line(shift(path, 1, 2), '#0b1020', width + 3, 0.28),
  line(path, colour, width),
];
export const fold = (path: Path) => [fill(shift(path, -5, -3), '#fff', 0.06), shade(path, 0.09)];
export const zip = (path: Path, colour: string) => [
  line(path, '#0b1020', 12, 0.25),
  line(path, colour, 7),
  { ...line(path, '#0b1020', 2.5, 0.4), dash: '1 5' },
];

export const paints =
  '<radialGradient id="glow"><stop stop-color="#fff"/><stop offset=".5" stop-color="#fff" stop-opacity=".45"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>' +
  '<radialGradient id="dim"><stop stop-color="#0b1020"/><stop offset=".5" stop-color="#0b1020" stop-opacity=".45"/><stop offset="1" stop-color="#0b1020" stop-opacity="0"/></radialGradient>' +
  '<linearGradient id="light" x2="1" y2=".55"><stop stop-color="#fff" stop-opacity=".17"/><stop offset=".45" stop-color="#fff" stop-opacity="0"/><stop offset=".55" stop-color="#0b1020" stop-opacity="0"/><stop offset="1" stop-color="#0b1020" stop-opacity=".17"/></linearGradient>' +
  '<pattern id="mesh" width="12" height="12" patternUnits="userSpaceOnUse"><circle cx="3" cy="3" r="1.9"/><circle cx="9" cy="9" r="1.9"/></pattern>';
