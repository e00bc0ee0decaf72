import { DEVICE_WIDTH, indent } from './style.constants';

export const BRAND_CARD_WIDTH = (DEVICE_WIDTH - 4 * indent.doubleMiddle) / 3;
export const BRAND_CARD_HEIGHT = 92;

// For a logo whose size is not known.
export const DEFAULT_BRAND_WIDTH = 160;
export const DEFAULT_BRAND_HEIGHT = 70;
/** On a small phone, every logo is assumed to have this width. */
export const DEFAULT_BRAND_WIDTH_SMALL = DEVICE_WIDTH / 2 - indent.extraLarge;
