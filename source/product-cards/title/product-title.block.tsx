import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { TITLE_PARTS } from '../../catalog-data/products/product.constants';
import { Product } from '../../catalog-data/products/product.model';
import { useProductContext } from '../../catalog-data/products/product.provider';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { darkTone, font, lightTone, SMALL_DEVICE } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { checkLineBreakOfLastWord, keepUnitsWithFigures } from './product-title.model';

type ProductTitleProps = {
  product?: Partial<Pick<ProductCard, 'brandId' | 'typeId' | 'sectionId' | 'name'>> | null;
  part?: keyof typeof TITLE_PARTS;
  /** Shows the whole title on one line, starting with the kind of product. */
  isDeclinated?: boolean;
  /** Shown next to the title if `isDeclinated` is set. */
  price?: number | null;
  style?: StyleProp<TextStyle>;
  /** Replaces `style` if only the kind of product is shown. */
  styleDeclinated?: StyleProp<TextStyle>;
  /**
   * The next three props apply only if the whole title is shown and `isDeclinated` isn't set: the style of brand and
   * name together, the style of the brand, and the maximum number of lines.
   */
  styleProductName?: StyleProp<TextStyle>;
  styleBrandName?: StyleProp<TextStyle>;
  numberOfLines?: number;
};

/** A product's title: its kind, brand and model, or only a part of these. */
export function ProductTitle({
  product,
  part = TITLE_PARTS.all,
  isDeclinated = false,
  price,
  style,
  styleDeclinated,
  styleProductName = styles.bold,
  styleBrandName = styles.bold,
  numberOfLines,
}: ProductTitleProps) {
  const brands = useBrandsContext((store) => store.brands);
  const sections = useSectionsContext((store) => store.sections);
  const productsTypes = useProductContext((store) => store.productsTypes);
  const ink = useColorValue<TextStyle>(styles.inkLIGHT, styles.inkDARK);
  if (!product) return null;

  const { sectionId, typeId } = product;
  const kind = Product.sectionDeclinatedGender(sections[sectionId ?? 0], productsTypes[typeId ?? 0], typeId);
  const { productTypeName, brandName, name } = Product.getProductName({ product, productsTypes, sections, brands });

  if (part === TITLE_PARTS.productType) return <Text style={[ink, styles.big, styleDeclinated]}>{kind}</Text>;
  if (part === TITLE_PARTS.brandName) {
    return (
      <Text numberOfLines={1} style={[ink, styles.declined, style, styles.fullWidth]}>
        {join(brandName, name)}
      </Text>
    );
  }
  if (part === TITLE_PARTS.fullProductName) {
    return (
      <Text style={[ink, styles.declined, style, styles.fullWidth]}>
        <Text style={styles.bold}>{withBlank(brandName)}</Text>
        {checkLineBreakOfLastWord(name)}
      </Text>
    );
  }
  if (!isDeclinated) {
    return (
      <Text numberOfLines={numberOfLines} style={[ink, style]}>
        {withBlank(productTypeName)}
        <Text style={styleProductName}>
          <Text style={styleBrandName}>{withBlank(brandName)}</Text>
          {keepUnitsWithFigures(name)}
        </Text>
      </Text>
    );
  }

  const hasPrice = typeof price === 'number';
  const line = (
    <Text testID="product-title" numberOfLines={1} style={[ink, styles.declined, style, hasPrice && styles.beside]}>
      {join(kind, brandName, name)}
    </Text>
  );
  if (!hasPrice) return line;
  return (
    <View style={styles.spread}>
      {line}
      <Text style={[ink, styles.bold, styles.price]}>{`${price} грн`}</Text>
    </View>
  );
}

// An empty word, such as the name of an unknown brand, adds no extra space.
const join = (...words: string[]) => words.filter(Boolean).join(' ');
const withBlank = (word: string) => word && `${word} `;

const styles = StyleSheet.create({
  inkLIGHT: { color: lightTone.ink },
  inkDARK: { color: darkTone.ink },
  declined: { fontSize: font.defaultFont },
  big: { fontSize: font.bigFont },
  bold: { fontWeight: 'bold' },
  fullWidth: { width: '100%' },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  beside: { flexBasis: '70%', flexShrink: 1 },
  price: { fontSize: SMALL_DEVICE ? font.defaultFont : font.largeFont },
});
