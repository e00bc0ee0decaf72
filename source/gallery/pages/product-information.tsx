/*
 * Shows the information blocks of a product's page for five products that are loaded by slug,
 * together with a variant of one that carries a long description. The products are requested at
 * once, and nothing is drawn until the whole set is there. Then the fitting product goes to each
 * block as a prop. The two buttons work differently: they put their product into the product store
 * and navigate by route name alone, so the store is what carries it.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useProductContext } from '../../catalog-data/products/product.provider';
import type { ProductFull } from '../../catalog-data/products/product.schema';
import { color, indent } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { useLoad } from '../../core/stores/use-load';
import { ProductInfoBlock } from '../../product/information/product-info.block';
import { ScrollCapsulesBlock } from '../../product/related/capsules-scroll.block';
import { ProductCollectionBlock } from '../../product/related/product-collection.block';
import { SimilarRecomendedProducts } from '../../product/related/similar-recomended-products.block';
import { useNavigation } from '../../routing/navigation.model';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

/**
 * The last repetition ends in a space, which trim removes.
 */
const LONG_STORY = 'Підошва тримає на мокрому камені, а верх дихає в спеку. '.repeat(8).trim();

/** What stands on the page of a product below its button, for the shop's special products. */
export default function ProductInformationPage() {
  const getProduct = useProductContext((store) => store.getProduct);
  const setProductState = useProductContext((store) => store.setProductState);
  const { navigate } = useNavigation();
  const { value: products } = useLoad(async () => {
    const load = async (slug: string) => (await getProduct(slug, false)).product;
    // The names on the left match the slugs by position, so both lists must change together. One
    // failed load rejects the whole, so there is no half-filled set.
    const [rich, bare, capsule, capsules, collection] = await Promise.all([
      load('rich'),
      load('bare'),
      load('capsule'),
      load('capsules'),
      load('collection'),
    ]);
    return { rich, bare, capsule, capsules, collection };
  }, [getProduct]);
  // This stands after the hooks, which must run in the same order on each render.
  if (!products) return null;

  const { rich, bare, capsule, capsules, collection } = products;
  // The product is stored before navigating, because navigate is given no product.
  const openAll = (product: ProductFull) => {
    setProductState(product);
    navigate('productInfoModal');
  };

  // The long description is a copy of the rich product with one field replaced, so any difference
  // from the part above it comes from the text.
  return (
    <>
      <Sample title="Everything that the shop tells" row>
        <SampleButton name="All about the rich one" onPress={() => openAll(rich)} />
        <SampleButton name="All about the bare one" onPress={() => openAll(bare)} />
      </Sample>
      <PagePart title="Everything filled in">
        <ProductInfoBlock product={rich} />
      </PagePart>
      <PagePart title="A long description">
        <ProductInfoBlock product={{ ...rich, description: LONG_STORY }} />
      </PagePart>
      <PagePart title="Nothing optional">
        <ProductInfoBlock product={bare} />
      </PagePart>
      <PagePart title="In no capsule, in one and in two">
        <ScrollCapsulesBlock product={bare} />
        <ScrollCapsulesBlock product={capsule} />
        <ScrollCapsulesBlock product={capsules} />
      </PagePart>
      <PagePart title="Of a collection">
        <ProductCollectionBlock product={collection} />
      </PagePart>
      <PagePart title="Similar goods">
        <SimilarRecomendedProducts unique={rich.unique} />
      </PagePart>
    </>
  );
}

/** As wide as on the product's page, and on its ground. */
function PagePart({ title, children }: PropsWithChildren<{ title: string }>) {
  const backgroundColor = useColorValue(color.white, color.colorBlockColorPrimary);
  return (
    <Sample title={title} style={styles.wide}>
      <View style={{ backgroundColor }}>{children}</View>
    </Sample>
  );
}

/**
 * The negative margin widens a part by indent.default on both sides.
 */
const styles = StyleSheet.create({ wide: { marginHorizontal: -indent.default } });
