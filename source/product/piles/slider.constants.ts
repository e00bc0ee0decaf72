import { color, DEVICE_WIDTH } from '../../components/theme/style.constants';

export const STACK_CARD_LIMIT = 4;
export const CARD_SCALE_VALUE = 0.8;
/** The assumed width of a pile's container until it has been measured. */
export const DEFAULT_STACK_CARD_BLOCK_SIZE = Math.round(DEVICE_WIDTH / 2 - 32);
export const HALF_OF_DEVICE_WIDTH = DEVICE_WIDTH / 2;
export const STACK_CARDS_LABEL_WIDTH_FULL_SCREEN = 140;
export const STACK_CARDS_LABEL_HEIGH_FULL_SCREEN = 70;
export const SLIDER_CARD_BORDER_RADIUS = 5;
/** Not used yet. For components that set the height of a pile's container. */
export const SLIDER_BUTTON_HEIGHT = 56;

export const SLIDER_CARD_IMAGE_SIZE = DEVICE_WIDTH - 32;
export const SLIDER_TEXT_CONTENT_HEIGHT = 148;
export const SLIDER_CARD_HEIGHT = SLIDER_CARD_IMAGE_SIZE + SLIDER_TEXT_CONTENT_HEIGHT;
export const CONTROL_SIZE = 50;
export const CLOSE_CONTROL_SIZE = 60;
export const controlIconColor = { LIGHT: color.dark, DARK: color.grayLighter };
export const SLIDER_SHADOW_CONFIG = {
  shadowColor: color.black,
  shadowOffset: { width: 0, height: 2 },
  shadowOpacity: 0.2,
  shadowRadius: 6,
  elevation: 6,
};

/** The duration of every move and fade of a pile and the slider, in milliseconds. */
export const SLIDER_ANIMATION_DURATION = 300;
