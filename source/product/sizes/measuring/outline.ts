export type Point = readonly [x: number, y: number];

const ROUNDNESS = 1 / 6;

/** Returns the SVG path of a closed, smooth curve through the points. */
export function drawOutline(points: readonly Point[]) {
  const at = (place: number) => points[(place + points.length) % points.length]!;
  const curves = points.map(([x, y], place) => {
    const [[beforeX, beforeY], [nextX, nextY], [afterX, afterY]] = [at(place - 1), at(place + 1), at(place + 2)];
    const leaving = [x + (nextX - beforeX) * ROUNDNESS, y + (nextY - beforeY) * ROUNDNESS];
    const arriving = [nextX - (afterX - x) * ROUNDNESS, nextY - (afterY - y) * ROUNDNESS];
    return `C${[...leaving, ...arriving, nextX, nextY].map((value) => value.toFixed(1)).join(' ')}`;
  });
  return `M${at(0).join(' ')}${curves.join('')}z`;
}
