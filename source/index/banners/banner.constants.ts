import { DEVICE_WIDTH } from '../../components/theme/style.constants';

/** Of a promotion's picture. */
export const DEFAULT_WIDTH_SET = DEVICE_WIDTH;
export const DEFAULT_HEIGHT_SET = Math.round(DEVICE_WIDTH / 2.7);
