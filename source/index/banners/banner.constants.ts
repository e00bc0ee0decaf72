import { DEVICE_WIDTH } from '../../components/theme/style.constants';

/** The size of a promotion's picture. */
export const DEFAULT_WIDTH_SET = DEVICE_WIDTH;
export const DEFAULT_HEIGHT_SET = Math.round(DEVICE_WIDTH / 2.7);

type Colors = readonly [string, string, ...string[]];

/** From transparent to nearly black along a soft curve, because a linear gradient has a visible edge. */
export const EASING_GRADIENT = [
  0, 0.001, 0.006, 0.011, 0.021, 0.038, 0.061, 0.104, 0.16, 0.227, 0.301, 0.377, 0.453, 0.531, 0.605, 0.681, 0.756,
  0.89,
  // eslint-disable-next-line no-restricted-syntax -- one tone in eighteen strengths
].map((alpha) => `hsla(0, 0%, 9%, ${alpha})`) as unknown as Colors;
