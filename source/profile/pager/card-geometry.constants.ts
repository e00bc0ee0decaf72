import { adaptiveSize, DEVICE_WIDTH, indent } from '../../components/theme/style.constants';

export const DC_WIDTH_DESIGN = 335;
export const DC_HEIGHT_DESIGN = 220;

/** The club card's face. */
export const DC_WIDTH = DEVICE_WIDTH - 4 * indent.large;
export const DC_HEIGHT = (DC_WIDTH * DC_HEIGHT_DESIGN) / DC_WIDTH_DESIGN;

/** Free above the card and below what comes out from under it. */
export const CARD_INDENT = indent.big;

/** Of the name line, which lies over the top of the pager. */
export const PROFILE_HEADER_HEIGHT = adaptiveSize(49);
