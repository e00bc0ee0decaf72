/** The scroll settings that all horizontal rows of pages share. */
export const PAGED_SCROLLING = {
  horizontal: true,
  decelerationRate: 'fast',
  bounces: false,
  overScrollMode: 'never',
  showsHorizontalScrollIndicator: false,
  scrollEventThrottle: 16,
} as const;
