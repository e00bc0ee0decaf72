/** One path of a drawing. Without `color`, the path has the icon's colour. */
export type Shape = {
  path: string;
  isLine: boolean;
  color?: string;
  /** A line's thickness relative to the usual one. */
  weight?: number;
};

export type Drawing = { viewBox: string; width: number; height: number; shapes: Shape[] };

export const line = (path: string, color?: string): Shape => ({ path, color, isLine: true });
export const area = (path: string, color?: string): Shape => ({ path, color, isLine: false });

/** A drawing on the common grid of 24 by 24, without the grid's empty margin. */
export const sign = (...shapes: Shape[]): Drawing => ({ viewBox: '1 1 22 22', width: 22, height: 22, shapes });

/** A drawing with its own proportions instead of the common grid. */
export const boxed = (width: number, height: number, ...shapes: Shape[]): Drawing => ({
  viewBox: `0 0 ${width} ${height}`,
  width,
  height,
  shapes,
});

const USUAL_HEIGHT = 24;
const USUAL_LINE = 1.6;

/**
 * Returns the size in points and a line's thickness in the drawing's units. A missing width or height follows from the
 * proportions.
 */
export function measure(drawing: Drawing, wantedWidth?: number, wantedHeight?: number) {
  const proportion = drawing.width / drawing.height;
  const height = wantedHeight ?? (wantedWidth === undefined ? USUAL_HEIGHT : wantedWidth / proportion);
  const width = wantedWidth ?? height * proportion;
  const scale = Math.min(width / drawing.width, height / drawing.height) || 1;
  // Lines grow more slowly than the drawing: a tiny icon stays visible, and a large one does not turn fat.
  return { width, height, lineWidth: USUAL_LINE / Math.sqrt(scale) };
}
