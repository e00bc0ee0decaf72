import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { adaptiveSize } from '../../components/theme/style.constants';
import { Badges } from '../../product-cards/badges.block';

type ProductBadgeBlockProps = {
  text: string;
  containerCustomStyles?: StyleProp<ViewStyle>;
  textCustomStyles?: StyleProp<TextStyle>;
};

/** The sale badge of the product cards, a little larger. */
export const ProductBadgeBlock = ({ text, containerCustomStyles, textCustomStyles }: ProductBadgeBlockProps) => (
  <Badges.Sale value={text} style={[styles.badge, containerCustomStyles]} textStyle={[styles.text, textCustomStyles]} />
);

const styles = StyleSheet.create({
  badge: { height: adaptiveSize(24), minWidth: adaptiveSize(40) },
  text: { fontSize: 12 },
});
