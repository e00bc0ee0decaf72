/** The last moment of the day by the phone's clock. */
export const getEndOfDay = (day: Date) => new Date(+day).setHours(23, 59, 59, 999);

/** Whether `now` is between the start of the first day and the end of the last day, by the phone's clock. */
export const isCurrentDateInRange = (start: Date, end: Date, now = Date.now()) =>
  new Date(+start).setHours(0, 0, 0, 0) <= now && now <= getEndOfDay(end);
