import { DEVICE_WIDTH } from '../../components/theme/style.constants';

/** The space between the window's edge and a card. */
export const CARDS_LIST_HORIZONTAL_INDENT = 10;
export const BETWEEN_CARDS_HORIZONTAL_INDENT = 8;
/** The space between a card's edge and its picture. */
export const CARD_INNER_HORIZONTAL_INDENT = 4;

export const HALF_HORIZONTAL_INDENTS = (2 * CARDS_LIST_HORIZONTAL_INDENT + BETWEEN_CARDS_HORIZONTAL_INDENT) / 2;
export const FAVORITE_CARD_WIDTH = DEVICE_WIDTH / 2 - HALF_HORIZONTAL_INDENTS;
export const FAVORITE_IMG_WIDTH = FAVORITE_CARD_WIDTH - 2 * CARD_INNER_HORIZONTAL_INDENT;
export const FAVORITE_CARD_HEIGHT = DEVICE_WIDTH / 2 + 107;
