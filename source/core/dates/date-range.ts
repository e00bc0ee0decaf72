/** Whether now lies within the days from start to end, both whole and by the phone's clock. */
export function isCurrentDateInRange(start: Date, end: Date) {
  const now = Date.now();
  return new Date(+start).setHours(0, 0, 0, 0) <= now && now <= new Date(+end).setHours(23, 59, 59, 999);
}
