import { Pressable, Text, View } from 'react-native';
import type { Shop } from '../../catalog-data/shops/shop.schema';
import { dimWhenPressed, font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

type ShopListItemProps = {
  shop: Shop;
  onPress?: () => void;
  /** If false, the card only shows the shop and can't be tapped. */
  shouldPressed?: boolean;
};

export function ShopListItem({ shop, onPress, shouldPressed = true }: ShopListItemProps) {
  const styles = useStyles();
  const content = (
    <>
      <Text style={[styles.text, styles.name]}>{shop.name}</Text>
      <Text style={styles.text}>{shop.address}</Text>
    </>
  );

  if (!shouldPressed) return <View style={styles.card}>{content}</View>;
  return (
    <Pressable role="button" onPress={onPress} style={(state) => [styles.card, dimWhenPressed(state)]}>
      {content}
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  card: {
    gap: indent.small,
    padding: indent.default,
    borderRadius: indent.medial,
    backgroundColor: tone.block,
  },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: tone.ink,
  },
  name: { fontWeight: '700' },
}));
