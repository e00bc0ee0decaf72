import { memo } from 'react';

/** The banners that fill the first screen. `isViewable` tells whether any part of the block can be seen. */
export const BannerBlock = memo(function BannerBlock(_props: { isViewable?: boolean }) {
  return null;
});
