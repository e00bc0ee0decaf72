import { DEVICE_WIDTH, indent } from '../../components/theme/style.constants';

export const SIZES_PER_ROW = 4;
export const SIZE_CARD_WIDTH = DEVICE_WIDTH / SIZES_PER_ROW - indent.doubleMiddle;
export const SIZE_CARD_HEIGHT = 58;
