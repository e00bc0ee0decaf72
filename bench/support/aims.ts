/** Whether a row of the bench's table meets its aim. `text` describes the aim in the table: "at most 2". */
type Verdict = { text: string; isMet: boolean };

/**
 * The aim of a row in the bench's table: figures that must be met exactly, a limit such as `atMost(2)`, or the
 * measurement's own verdict.
 */
export type Aim = number | number[] | ((figures: number[]) => Verdict) | Verdict;

export const joinFigures = (figures: number[]) => figures.join(' / ');

const comparing =
  (words: string, holds: (figure: number, limit: number) => boolean) =>
  (...limits: number[]) =>
  (figures: number[]): Verdict => ({
    text: words + joinFigures(limits),
    isMet: figures.length === limits.length && figures.every((figure, place) => holds(figure, limits[place]!)),
  });

const exactly = comparing('', (figure, limit) => figure === limit);
export const atMost = comparing('at most ', (figure, limit) => figure <= limit);
export const under = comparing('under ', (figure, limit) => figure < limit);

export function judge(figures: number[], aim: Aim): Verdict {
  if (typeof aim === 'number' || Array.isArray(aim)) return exactly(...[aim].flat())(figures);
  return typeof aim === 'function' ? aim(figures) : aim;
}
