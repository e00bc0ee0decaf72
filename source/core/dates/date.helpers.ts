/** The day that a text like "05.12.1990" names, at midnight of the phone's own time zone. */
export function transformStringToDateObject(text: string) {
  const [day, month, year] = text.split('.').map(Number);
  return new Date(year!, month! - 1, day);
}

const twoDigits = (part: number) => String(part).padStart(2, '0');

export const transformDateToString = (date: Date) =>
  `${twoDigits(date.getDate())}.${twoDigits(date.getMonth() + 1)}.${date.getFullYear()}`;
