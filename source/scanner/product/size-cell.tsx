import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DEVICE_WIDTH, indent } from '../../components/theme/style.constants';
import { SIZE_CARD_HEIGHT } from '../../product/sizes/size-card.constants';

const CELLS_PER_ROW = 3;
/** The space for a row of sizes on the product's card. */
const ROW_WIDTH = DEVICE_WIDTH - 2 * (indent.medial + indent.default);

/**
 * One of three cells that fill a row. The width is rounded down, because the last cell would wrap if the sum were even
 * slightly too wide.
 */
export const SizeCell = ({ children }: { children: ReactNode }) => <View style={styles.cell}>{children}</View>;

const styles = StyleSheet.create({
  cell: {
    width: Math.floor((ROW_WIDTH - (CELLS_PER_ROW - 1) * indent.medial) / CELLS_PER_ROW),
    height: SIZE_CARD_HEIGHT,
  },
});
