/*
 * Shows the media swiper for a chosen set of special products, and for two moments in a page's
 * life: before the product is known, and when its film comes after opening. The products are
 * filtered by slug from one loaded record, and each swiper sits in a wrapper that keeps its own
 * pinch state.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { indent } from '../../components/theme/style.constants';
import { useBoolean } from '../../components/use-boolean';
import { SwiperBlock } from '../../product/media/swiper.block';
import { NoteText } from '../note-text';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';
import { useSpecialProducts } from '../use-special-products';

/**
 * This list selects but does not sort: samples follow the order of productsData, and a slug
 * without a product is left out.
 */
const SHOWN = [
  'view-360',
  'video-360',
  'video-360-frames',
  'video-review',
  'rich',
  'view-360-empty',
  'no-pictures',
  'broken-picture',
];

export default function ProductMediaPage() {
  const { value } = useSpecialProducts();
  const products = Object.values(value?.productsData ?? {}).filter(({ unique }) => SHOWN.includes(unique));
  // The search runs over the filtered products, so 'video-360' must stay in SHOWN for the late
  // film to appear.
  const filmed = products.find(({ unique }) => unique === 'video-360');
  return (
    <>
      {products.map((product) => (
        <Media key={product.id} title={product.unique} product={product} />
      ))}
      {filmed && <LateFilm product={filmed} />}
      <Media title="before the product is there" product={null} />
    </>
  );
}

/** The opener's record may know less than the product's own. */
function LateFilm({ product }: { product: ProductCard }) {
  const [hasFilm, film] = useBoolean();
  // The film is taken out of a copy, and the memo keeps that copy the same object between renders.
  const opening = useMemo(() => ({ ...product, videoUpload360: null }), [product]);
  // Media keeps its place in the tree, so pressing the button changes the product of a mounted
  // swiper instead of starting a new one.
  return (
    <>
      <Media title="opened at the second picture" product={hasFilm ? product : opening} initialSlide={1} />
      <SampleButton name="The film arrives" onPress={film.on} />
    </>
  );
}

type MediaProps = { title: string; product: ProductCard | null; initialSlide?: number };

/**
 * The title stays with the sample, and the remaining props go to the swiper unchanged.
 */
function Media({ title, ...media }: MediaProps) {
  const [isPinching, setIsPinching] = useState(false);
  return (
    <Sample title={title}>
      <View style={styles.wide}>
        <SwiperBlock {...media} onPinchChange={setIsPinching} />
      </View>
      {isPinching && <NoteText>two fingers hold the picture</NoteText>}
    </Sample>
  );
}

const styles = StyleSheet.create({
  // The media are as wide as the phone.
  wide: { marginHorizontal: -indent.default },
});
