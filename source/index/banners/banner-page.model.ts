import { getImageMobile } from '../../components/pictures/image-url';
import { DEVICE_WIDTH } from '../../components/theme/style.constants';
import type { Banner } from '../home.schema';
import { INFO_LINE_SLIDER_MIN_HEIGHT } from '../lines/info-line.constants';
import { getIsVideo, getMediaExtension } from './media.model';

/** Returns the height of a banner that fills the space between header and tab bar, below the strip of announcements. */
export const getUsualHeight = (availableHeight: number) => availableHeight - INFO_LINE_SLIDER_MIN_HEIGHT;

/** Returns what a page of the carousel shows. A picture's URL includes the size of the page. */
export function toBannerPage({ mediaMobile, name, link }: Banner, height: number) {
  const isVideo = getIsVideo(getMediaExtension(mediaMobile));
  return { isVideo, uri: isVideo ? mediaMobile : getImageMobile(mediaMobile, DEVICE_WIDTH, height, true), name, link };
}

export type BannerPage = ReturnType<typeof toBannerPage>;
