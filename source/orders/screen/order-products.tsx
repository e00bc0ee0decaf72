import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { OrderProduct } from '../../catalog-data/products/order-product.schema';
import { Icon } from '../../components/icons/icon';
import { Picture } from '../../components/pictures/picture';
import { color, DEVICE_WIDTH, font, indent, pressableStyle } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { Badges } from '../../product-cards/badges.block';
import { PRODUCT_IMG_WIDTH } from '../../product-cards/product-card.constants';
import { useNavigation } from '../../routing/navigation.model';
import { getCheckedProductCropImageUrl } from '../line-picture.model';
import { getProductOfLine } from './line-product.model';
import { OrderSection } from './order-section';

const FOUR_CARDS = 4;

/**
 * The first four products of an order. The fourth picture opens the whole list, and shows how many more products there
 * are, if any.
 */
export const OrderProducts = memo(function OrderProducts({ products }: { products: OrderProduct[] }) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const restCount = products.length - FOUR_CARDS;
  const openAll = () => navigate('orderProductsScreen', { products });
  const openProduct = (line: OrderProduct) =>
    navigate('product', { product: getProductOfLine(line), unique: line.unique });

  return (
    <OrderSection heading={i18n._('URvDBa') /* Товари */} subheading={<DetailsLink onPress={openAll} />}>
      <View style={styles.row}>
        {products.slice(0, FOUR_CARDS).map((line, position) => {
          const isLast = position === FOUR_CARDS - 1;
          return (
            <Pressable
              key={`${line.unique} ${line.size}`}
              testID="order-picture"
              role="link"
              aria-label={`${line.brand} ${line.model}`}
              onPress={() => (isLast ? openAll() : openProduct(line))}
              style={pressableStyle}
            >
              <Picture
                uri={getCheckedProductCropImageUrl(line.smallImage, PRODUCT_IMG_WIDTH)}
                width={PICTURE_SIZE}
                height={PICTURE_SIZE}
                style={styles.picture}
              />
              {isLast && restCount > 0 && <Badges.Secondary value={`+${restCount}`} style={styles.badge} />}
            </Pressable>
          );
        })}
      </View>
    </OrderSection>
  );
});

function DetailsLink({ onPress }: { onPress: () => void }) {
  const { paleInk } = useTone();
  return (
    <Pressable role="link" onPress={onPress} style={(state) => [styles.link, pressableStyle(state)]}>
      {/* This text is the same in both languages. */}
      <Text style={[styles.linkText, { color: paleInk }]}>Детальна інформація</Text>
      <Icon name="arrowRightRounded" width={12} height={12} fill={paleInk} />
    </Pressable>
  );
}

const PICTURE_SIZE = (DEVICE_WIDTH - 2 * indent.extraLarge) / FOUR_CARDS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: indent.small },
  picture: { borderRadius: indent.small, backgroundColor: color.white },
  badge: { position: 'absolute', top: 7, right: 7 },
  link: { flexDirection: 'row', alignItems: 'center', gap: indent.small, height: 44 },
  linkText: { fontSize: font.middleFont },
});
