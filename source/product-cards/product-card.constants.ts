import { DEVICE_WIDTH } from '../components/theme/style.constants';

/** The space between a card's edge and its picture. */
export const CARD_PADDING = 4;

export const PRODUCT_CARD_WIDTH = DEVICE_WIDTH / 2 - 10;
export const PRODUCT_IMG_WIDTH = PRODUCT_CARD_WIDTH - 2 * CARD_PADDING;
export const ONE_COLUMN_CARD_WIDTH = DEVICE_WIDTH - 16;
export const ONE_COLUMN_IMG_WIDTH = ONE_COLUMN_CARD_WIDTH - 2 * CARD_PADDING;

export const BAGE_HEIGHT = 20;
export const BAGE_WIDTH = 32;

/** The height of the text below the picture. */
export const HEIGHT_CONTENT_BLOCK = 78;
export const HEIGHT_COMPACT_CONTENT_BLOCK = 64;
export const SIZES_STRIP_HEIGHT = 24;

/** The height of a card in a list with two columns, whatever the card shows. */
export const CARD_HEIGHT = HEIGHT_CONTENT_BLOCK + PRODUCT_IMG_WIDTH + 36 + 11;
