/** The last moment of the day by the phone's clock. */
export const getEndOfDay = (day: Date) => new Date(+day).setHours(23, 59, 59, 999);

/** Whether the moment lies within the days from start to end, both whole and by the phone's clock. */
export const isCurrentDateInRange = (start: Date, end: Date, now = Date.now()) =>
  new Date(+start).setHours(0, 0, 0, 0) <= now && now <= getEndOfDay(end);
