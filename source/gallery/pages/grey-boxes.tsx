import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { color, indent } from '../../components/theme/style.constants';
import { CARD_HEIGHT, PRODUCT_CARD_WIDTH } from '../../product-cards/product-card.constants';

export const isWholeScreen = true;

const numbers = Array.from({ length: 300 }, (_, number) => number);
const renderBox = () => <View style={styles.box} />;

/**
 * A list of the catalogue's size that is as cheap to draw as possible. The benchmark in `bench/` compares a fling
 * through the catalogue with a fling through this list.
 */
export default function GreyBoxesPage() {
  return <FlashList testID="grey-boxes" data={numbers} numColumns={2} renderItem={renderBox} />;
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    width: PRODUCT_CARD_WIDTH,
    height: CARD_HEIGHT,
    marginBottom: indent.medial,
    backgroundColor: color.checkbox,
  },
});
