import { Pressable, Text, View } from 'react-native';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { Icon } from '../../components/icons/icon';
import { getImageMobile } from '../../components/pictures/image-url';
import { Picture } from '../../components/pictures/picture';
import { PriceMemo } from '../../components/prices/price';
import { color, font, indent, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { SearchSection, useSearchModuleStyles } from '../screen/search-section';
import { getRowKey, getSuggestedProduct, type ProductSuggestion } from '../store/search.model';

type AutocompleteProductsListBlockProps = {
  products: ProductSuggestion[];
  title?: string;
  onPress: (product: ProductCard) => void;
};

const PICTURE_SIZE = 65;

export function AutocompleteProductsListBlock({ products, title, onPress }: AutocompleteProductsListBlockProps) {
  const { i18n } = useLocalesContext();
  const { row } = useSearchModuleStyles();
  const styles = useStyles();

  return (
    <SearchSection testID="suggested-products" title={title}>
      {products.map((product, place) => (
        <Pressable
          key={getRowKey(product, place)}
          role="button"
          onPress={() => onPress(getSuggestedProduct(product))}
          style={(state) => [row, styles.row, pressableStyle(state)]}
        >
          <Picture
            uri={getImageMobile(product.image, PICTURE_SIZE, PICTURE_SIZE)}
            width={PICTURE_SIZE}
            height={PICTURE_SIZE}
            style={styles.picture}
          />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.name}>
              {product.name.trim()}
            </Text>
            <Text numberOfLines={1} style={styles.note}>
              {product.productCategory}
            </Text>
            {product.productPrice ? (
              <PriceMemo price={product.productPrice} salePrice={product.productSalePrice} style={styles.price} />
            ) : (
              <Text style={styles.note}>{i18n._('NDSyyz') /* Немає в наявності */}</Text>
            )}
          </View>
          <Icon name="arrowRightRounded" width={12} height={12} />
        </Pressable>
      ))}
    </SearchSection>
  );
}

const useStyles = createStyle(({ tone }) => ({
  row: { paddingVertical: indent.medial },
  picture: { borderRadius: indent.small, backgroundColor: color.white },
  texts: { flex: 1, justifyContent: 'space-between', minHeight: 60 },
  name: { fontSize: font.defaultFont, color: tone.ink },
  note: { fontSize: font.middleFont, color: tone.paleInk },
  price: { justifyContent: 'flex-start', gap: indent.small },
}));
