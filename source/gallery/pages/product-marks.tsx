/*
 * Shows the badges, labels and title variants of product cards side by side. Badges and labels
 * need no data and are there at once. The titles use the first of the special products, under a
 * fixed name, and receive undefined until it has loaded.
 */
import { StyleSheet, View } from 'react-native';
import { TITLE_PARTS } from '../../catalog-data/products/product.constants';
import { color, indent } from '../../components/theme/style.constants';
import { Badges } from '../../product-cards/badges.block';
import { BlackFridayProductCardLabel, OnlyZVLabel } from '../../product-cards/labels.block';
import { ProductTitle } from '../../product-cards/title/product-title.block';
import { Sample } from '../sample';
import { useSpecialProducts } from '../use-special-products';

export default function ProductMarksPage() {
  const { value } = useSpecialProducts();
  // Before loading ends, the empty object gives an empty array, so first is undefined and the line
  // below passes that on instead of building a product.
  const [first] = Object.values(value?.productsData ?? {});
  const product = first && { ...first, name: 'Runner Pro 2' };

  // The title samples come from the values of TITLE_PARTS, so a part added there gets its sample
  // here by itself.
  return (
    <>
      <Sample title="Badges" row style={styles.picture}>
        <Badges.NewArrivals />
        <Badges.Sale value="-5%" />
        <Badges.Sale value="-100%" />
        <Badges.Image360 />
        <Badges.Secondary value="+3" />
      </Sample>
      <Sample title="Labels: plain, rounded, small, parallelogram, Black Friday" style={styles.picture}>
        <OnlyZVLabel />
        <OnlyZVLabel rounded />
        <OnlyZVLabel rounded smallText />
        <OnlyZVLabel withPoligons />
        <View style={styles.holder}>
          <BlackFridayProductCardLabel />
        </View>
      </Sample>
      {Object.values(TITLE_PARTS).map((part) => (
        <Sample key={part} title={`Title: ${part}`}>
          <ProductTitle product={product} part={part} />
        </Sample>
      ))}
      <Sample title="Title on one line, and with a price">
        <ProductTitle product={product} isDeclinated />
        <ProductTitle product={product} isDeclinated price={product?.price} />
      </Sample>
    </>
  );
}

/**
 * The holder gives the Black Friday label a box of fixed height.
 */
const styles = StyleSheet.create({
  picture: { padding: indent.doubleMiddle, backgroundColor: color.grayLight },
  holder: { height: indent.large },
});
