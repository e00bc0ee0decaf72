import { memo } from 'react';

/** The chain's announcements at the top of the home screen, one at a time. */
export const InfoLineSliderBlock = memo(function InfoLineSliderBlock() {
  return null;
});
