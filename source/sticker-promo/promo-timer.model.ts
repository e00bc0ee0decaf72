const DAY = 24 * 60 * 60;

/** Splits the remaining time into units, the largest first. Leading units that are 0 are left out. */
export function getTimerCells(secondsLeft: number) {
  const cells = [
    { unit: 'days', value: Math.trunc(secondsLeft / DAY) },
    { unit: 'hours', value: Math.trunc(secondsLeft / 3600) % 24 },
    { unit: 'minutes', value: Math.trunc(secondsLeft / 60) % 60 },
    { unit: 'seconds', value: secondsLeft % 60 },
  ] as const;
  const first = cells.findIndex(({ value }) => value > 0);
  return first === -1 ? [] : cells.slice(first);
}
