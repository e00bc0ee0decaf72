export const CLOSE_ICON_SIZE = 14;

/** The space between a row and the screen's edge. */
export const ROW_INSET = 18;
export const ROW_HEIGHT = 44;
