const SECOND = 1000;

/**
 * Returns the whole seconds that are left, and for how many milliseconds this number stays right. Returns null once the
 * end is reached.
 */
export function getTimeLeft(endDate: number, now: number) {
  const left = endDate - now;
  if (!(left > 0)) return null;
  return { seconds: Math.trunc(left / SECOND), staysFor: (left % SECOND) + 1 };
}

const getHours = (seconds: number) => Math.trunc(seconds / 3600);
const twoDigits = (part: number) => String(part).padStart(2, '0');

type Format = { showMinutes?: boolean; showHours?: boolean };

/**
 * Returns a string like "05:03:07". Leading hours and minutes that are 0 are left out, but `showMinutes` keeps the
 * minutes, and `showHours` keeps both. Returns an empty string when no time is left.
 */
export function getCountdownText(secondsLeft: number, { showMinutes, showHours }: Format = {}) {
  if (secondsLeft === 0) return '';
  const hours = getHours(secondsLeft);
  const minutes = Math.trunc(secondsLeft / 60) % 60;
  const hasHours = hours > 0 || showHours;
  const hasMinutes = minutes > 0 || hasHours || showMinutes;
  return [hasHours && twoDigits(hours), hasMinutes && twoDigits(minutes), twoDigits(secondsLeft % 60)]
    .filter(Boolean)
    .join(':');
}

/** Whether fewer whole hours are left than `hotTime`. */
export const isHot = (secondsLeft: number, hotTime?: number) =>
  hotTime !== undefined && getHours(secondsLeft) < hotTime;
