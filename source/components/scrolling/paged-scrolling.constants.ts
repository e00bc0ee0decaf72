/** How a row of pages scrolls, whatever it shows. */
export const PAGED_SCROLLING = {
  horizontal: true,
  decelerationRate: 'fast',
  bounces: false,
  overScrollMode: 'never',
  showsHorizontalScrollIndicator: false,
  scrollEventThrottle: 16,
} as const;
