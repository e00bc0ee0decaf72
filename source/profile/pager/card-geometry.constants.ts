import { adaptiveSize, DEVICE_WIDTH, indent } from '../../components/theme/style.constants';

export const DC_WIDTH_DESIGN = 335;
export const DC_HEIGHT_DESIGN = 220;

/** The club card's face. */
export const DC_WIDTH = DEVICE_WIDTH - 4 * indent.large;
export const DC_HEIGHT = (DC_WIDTH * DC_HEIGHT_DESIGN) / DC_WIDTH_DESIGN;

/** The barcode and what lies below it come out from under the card as one. */
export const DRAWER_SPRING = { damping: 100, stiffness: 500, mass: 1 };

/** Free above the card and below what comes out from under it. */
export const CARD_INDENT = indent.big;

/** Of the name line, which lies over the top of the pager. */
export const PROFILE_HEADER_HEIGHT = adaptiveSize(49);
