/** A point that a curve runs through; with 1 at the end it is a corner. */
export type Point = readonly [x: number, y: number, corner?: 0 | 1];

const distance = (a: Point, b: Point) => Math.hypot(b[0] - a[0], b[1] - a[1]);

/** A path that runs smoothly through the points. Whole numbers and relative steps keep it short. */
export function curve(points: readonly Point[], isClosed = true) {
  const count = points.length;
  const at = (i: number) => points[isClosed ? (i + count) % count : Math.max(0, Math.min(count - 1, i))]!;
  const handle = (i: number, toward: 1 | -1): readonly [number, number] => {
    const here = at(i);
    if (here[2]) return [here[0], here[1]];
    const before = at(i - 1);
    const after = at(i + 1);
    const reach = (toward * distance(here, at(i + toward))) / 3 / (distance(before, here) + distance(here, after) || 1);
    return [here[0] + (after[0] - before[0]) * reach, here[1] + (after[1] - before[1]) * reach];
  };

  let x = Math.round(at(0)[0]);
  let y = Math.round(at(0)[1]);
  let path = `M${x} ${y}c`;
  let isFirst = true;
  for (let i = 0; i < (isClosed ? count : count - 1); i++) {
    const end = at(i + 1);
    for (const [px, py] of [handle(i, 1), handle(i + 1, -1), [end[0], end[1]] as const]) {
      const dx = Math.round(px) - x;
      const dy = Math.round(py) - y;
      path += `${dx < 0 || isFirst ? '' : ' '}${dx}${dy < 0 ? '' : ' '}${dy}`;
      isFirst = false;
    }
    x = Math.round(end[0]);
    y = Math.round(end[1]);
  }
  return isClosed ? `${path}z` : path;
}
