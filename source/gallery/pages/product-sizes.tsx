import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DEFAULT_PRODUCT_DATA } from '../../catalog-data/products/product.constants';
import { getProductTopLevelType } from '../../catalog-data/products/product.model';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { useFullProductName } from '../../catalog-data/products/use-full-product-name';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { getSortedProductSize } from '../../catalog-data/sizes/sizes-grid.model';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import { indent } from '../../components/theme/style.constants';
import { useBoolean } from '../../components/use-boolean';
import { DEFAULT_CITY } from '../../core/cities.constants';
import { useLoad } from '../../core/stores/use-load';
import { OtherColorsBlock } from '../../product/colors/other-colors.block';
import type { ProductParams } from '../../product/product.routes';
import { RestInShopsModal } from '../../product/shops/rest-in-shop.modal';
import { ProductSizesBlock } from '../../product/sizes/product-sizes.block';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';
import { useSpecialProducts } from '../use-special-products';

const SAMPLES: [title: string, unique: string, sex?: string][] = [
  ['Shoes', 'rich'],
  ["Children's shoes", 'likes-999'],
  ["Men's clothes", 'plain'],
  ["Women's clothes", 'black-friday'],
  // The shop has none among its special products.
  ["Children's clothes", 'likes-1500', 'child'],
  ['Accessories', 'bare'],
];
const nothing = () => {};

export default function ProductSizesPage() {
  const { value } = useSpecialProducts();
  const products = Object.values(value?.productsData ?? {});
  return (
    <>
      {SAMPLES.map(([title, unique, sex]) => {
        const product = products.find((each) => each.unique === unique);
        return (
          product && (
            <Sample key={unique} title={title}>
              <ProductPage product={sex ? { ...product, sex } : product} />
            </Sample>
          )
        );
      })}
      <Sample title="While sizes load">
        <View style={styles.wide}>
          <ProductSizesBlock
            isLoading
            sizesOptions={[]}
            onSizeSelect={nothing}
            sizesGridId={1}
            sectionId={0}
            productFullName=""
            sex=""
          />
        </View>
      </Sample>
    </>
  );
}

/** As much of a product's page as these blocks need, with a route of its own. */
function ProductPage({ product }: { product: ProductCard }) {
  const navigation = use(NavigationContext);
  const [params, setParams] = useState<ProductParams>({
    unique: product.unique,
    otherColorList: product.otherColors,
    product,
  });
  const route = useMemo(() => ({ key: product.unique, name: 'product', params }), [product, params]);
  const page = useMemo(
    () => navigation && { ...navigation, setParams: (next: object) => setParams((now) => ({ ...now, ...next })) },
    [navigation],
  );
  const shown = { ...DEFAULT_PRODUCT_DATA, ...params.product };

  const getFullProductName = useFullProductName();
  const sections = useSectionsContext((store) => store.sections);
  const manualSizes = useSizesGridContext((store) => store.manualSizes);
  const setSizesGrid = useSizesGridContext((store) => store.setSizesGrid);
  const getSizesGridWithState = useSizesGridContext((store) => store.getSizesGridWithState);
  const { sizes, sectionId, sizesGridId } = shown;
  const { value, isLoading } = useLoad(
    async () => (sizesGridId === null ? null : (await getSizesGridWithState(sizesGridId, false)).sizesGrid),
    [sizesGridId, getSizesGridWithState],
  );

  const { isShoes } = getProductTopLevelType({ productSectionId: sectionId, sections });
  const options = (value ? getSortedProductSize(sizes, manualSizes, sectionId, false) : []).map((size) => ({
    label: isShoes ? `${size}\u2009см` : size,
    description: `EUR\u2009${value?.intersectionsEuro?.[size]}`,
    value: size,
    isAvailable: (sizes[size] ?? 0) > 0,
  }));
  const block = {
    sizesOptions: options,
    isLoading,
    sizesGridId,
    sectionId,
    productFullName: getFullProductName(shown),
    sex: shown.sex,
  };

  const [size, setSize] = useState<string | null>(null);
  const [followed, setFollowed] = useState<string[]>([]);
  const follow = (size: string) =>
    setFollowed((now) => (now.includes(size) ? now.filter((other) => other !== size) : [...now, size]));

  const [city, setCity] = useState(DEFAULT_CITY);
  const [isOpen, sheet] = useBoolean();
  const [willAdd, setWillAdd] = useState(true);
  const open = (willAdd: boolean) => {
    setWillAdd(willAdd);
    sheet.on();
  };
  const chosen = size ?? options.find(({ isAvailable }) => isAvailable)?.value ?? '';

  return (
    // What is touched is in front, and the size table belongs to that.
    <View style={styles.wide} onPointerDown={() => value && setSizesGrid(value)}>
      <NavigationContext.Provider value={page}>
        <NavigationRouteContext.Provider value={route}>
          <OtherColorsBlock product={shown} />
        </NavigationRouteContext.Provider>
      </NavigationContext.Provider>
      <ProductSizesBlock {...block} selectedSize={size} onSizeSelect={setSize} />
      <ProductSizesBlock {...block} selectedSizes={followed} onSizeSelect={follow} />
      <View style={styles.buttons}>
        <SampleButton name={`Shops with ${chosen}`} onPress={() => open(true)} />
        <SampleButton name="Adding fails" onPress={() => open(false)} />
      </View>
      <RestInShopsModal
        product={shown}
        isOpen={isOpen}
        onClosed={sheet.off}
        selectedSize={chosen}
        isSelectedSizeAvailableOnline={(sizes[chosen] ?? 0) > 0}
        selectedCity={city}
        setSelectedCity={setCity}
        addToCart={() => new Promise((resolve) => setTimeout(() => resolve(willAdd), 1000))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  wide: { gap: indent.doubleMiddle, marginHorizontal: -indent.default },
  buttons: { flexDirection: 'row', gap: indent.medial, paddingHorizontal: indent.default },
});
