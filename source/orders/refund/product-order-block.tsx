import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import type { RefundProduct } from '../../catalog-data/products/order-product.schema';
import { CheckboxSquare } from '../../components/forms/checkbox-square';
import { getImageMobile } from '../../components/pictures/image-url';
import { Picture } from '../../components/pictures/picture';
import { adaptiveSize, color, font, indent, lineHeight, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { getProductOfRefund } from '../screen/line-product.model';

const PICTURE_SIZE = adaptiveSize(65);
const ignore = () => {};

type ProductOrderBlockProps = {
  product: RefundProduct;
  /** If false, the checkbox's column stays empty, so that the rows stay aligned. */
  showCheckbox?: boolean;
  checked?: boolean;
  close?: boolean;
  showPrice?: boolean;
  /** Called when the checkbox is tapped. A tap beside the checkbox opens the product. */
  onPress?: () => void;
};

/** A line of an order, as the refund screens show it. */
export function ProductOrderBlock({
  product,
  showCheckbox = true,
  checked,
  close,
  showPrice = true,
  onPress = ignore,
}: ProductOrderBlockProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const styles = useStyles();
  const { unique, image, totalFinishPrice } = product;
  const title = `${product.brand} ${product.name}`;
  const size = `${i18n._('n807J5') /* Розмір */} ${product.size}`;

  const open = () => navigate('product', { product: getProductOfRefund(product), unique });

  return (
    <View testID="refund-line" style={styles.row}>
      <View style={styles.checkbox}>
        {showCheckbox && (
          <CheckboxSquare aria-label={`${title}, ${size}`} checked={checked} close={close} onPress={onPress} />
        )}
      </View>
      <Pressable role="link" onPress={open} style={(state) => [styles.product, pressableStyle(state)]}>
        <Picture
          uri={getImageMobile(image, PICTURE_SIZE, PICTURE_SIZE)}
          width={PICTURE_SIZE}
          height={PICTURE_SIZE}
          resizeMode="cover"
          style={styles.picture}
        />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={1} style={styles.section}>
            {product.section}
          </Text>
          <View style={styles.bottom}>
            <Text style={styles.text}>{size}</Text>
            {showPrice && (
              <Text style={styles.text}>
                {`${i18n._('DMfJfu') /* Ціна */} ${totalFinishPrice} ${i18n._('+pVCYF') /* грн */}`}
              </Text>
            )}
          </View>
        </View>
      </Pressable>
    </View>
  );
}

/** The box around one or several order lines. */
export function ProductOrderWrap({ title, children }: { title?: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.wrap}>
      {title !== undefined && (
        <View style={styles.strip}>
          <Text style={styles.stripText}>{title}</Text>
        </View>
      )}
      {children}
    </View>
  );
}

const useStyles = createStyle(({ tone }) => {
  const text = { fontSize: font.middleFont, lineHeight: lineHeight.preDefault };
  return {
    row: { flexDirection: 'row', alignItems: 'center', gap: indent.doubleMiddle, padding: indent.doubleMiddle },
    checkbox: { width: 16 },
    product: { flex: 1, flexDirection: 'row', gap: indent.doubleMiddle },
    picture: { borderRadius: indent.small },
    texts: { flex: 1 },
    title: { ...text, fontSize: font.preDefaultFont, fontWeight: '700', color: tone.ink },
    section: { ...text, color: tone.paleInk },
    // If the size has a long name, the price moves below it.
    bottom: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: indent.medial,
      marginTop: 'auto',
    },
    text: { ...text, color: tone.ink },

    wrap: {
      marginHorizontal: indent.default,
      borderRadius: indent.medial,
      overflow: 'hidden',
      backgroundColor: tone.block,
    },
    strip: { paddingVertical: indent.medial, paddingHorizontal: indent.doubleMiddle, backgroundColor: color.vanilla },
    // The strip is light in both themes.
    stripText: { ...text, fontWeight: '700', color: color.dark },
  };
});
