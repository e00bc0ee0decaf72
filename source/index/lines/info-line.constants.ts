/** The height of the strip at the top of the home screen. The banner fills the room below it. */
export const INFO_LINE_SLIDER_MIN_HEIGHT = 40;
