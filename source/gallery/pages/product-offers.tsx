/*
 * Shows the promotions and benefits blocks for several products, each loaded on its own by slug. A
 * sample joins the product and its offers into one value and derives availability, sale percent
 * and price from it, so one failed product does not hide the others. A last sample holds the
 * promotions block in its loading state. The care button passes its product through the product
 * store.
 */
import { View } from 'react-native';
import { DEFAULT_PRODUCT_DATA } from '../../catalog-data/products/product.constants';
import { useProductContext } from '../../catalog-data/products/product.provider';
import { Product } from '../../catalog-data/products/product.model';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { color, indent } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { useLoad } from '../../core/stores/use-load';
import { ProductBenefits } from '../../product/benefits/product-benefits.block';
import { PromotionsBlock } from '../../product/offers/promotions.block';
import { useNavigation } from '../../routing/navigation.model';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

const PRODUCTS = ['sale', 'new', 'outlet', 'rich', 'bare'];

/** What a product's page says of price, benefits and care. */
export default function ProductOffersPage() {
  // The last sample needs no request: isProgress is fixed, and the default product fills the
  // required prop.
  return (
    <>
      {PRODUCTS.map((unique) => (
        <ProductSample key={unique} unique={unique} />
      ))}
      <Sample title="Offers on their way">
        <PromotionsBlock
          isProgress
          product={DEFAULT_PRODUCT_DATA}
          isProductAvailable
          sale={null}
          productPromotionsDiscount={null}
        />
      </Sample>
    </>
  );
}

function ProductSample({ unique }: { unique: string }) {
  const { navigate } = useNavigation();
  const getProduct = useProductContext((store) => store.getProduct);
  const getOffers = useProductContext((store) => store.getPromotionsByProductUnique);
  const setProductState = useProductContext((store) => store.setProductState);
  // The offers are requested after the product has come, and their fields win where both answers
  // share a name. If either request fails, the sample has an error and reload runs both again.
  const { value, error, isLoading, reload } = useLoad(
    async () => ({ ...(await getProduct(unique, false)), ...(await getOffers(unique, false)) }),
    [getProduct, getOffers, unique],
  );
  const backgroundColor = useColorValue(color.white, color.colorBlockColorPrimary);
  if (error) return <LoadFailedBlock error={error} onRetry={reload} />;
  // A value that has not come yet becomes null, and the blocks below are drawn even so:
  // unavailable, without a sale and with price 0.
  const product = value?.product ?? null;

  return (
    <Sample title={unique}>
      {/* As wide as the window, as on the page. */}
      <View style={{ backgroundColor, marginHorizontal: -indent.default, paddingVertical: indent.medial }}>
        <PromotionsBlock
          isProgress={isLoading}
          product={product}
          isProductAvailable={product !== null && Product.isProductAvailable(product)}
          sale={product && Product.getSalePercent(product)}
          productPromotionsDiscount={value?.productPromotionsDiscount ?? null}
        />
        <ProductBenefits
          rating={product?.rating}
          unique={unique}
          price={product ? Product.getProductSalePrice(product.salePrice, product.price) : 0}
          reviewsNumber={product?.reviewsNumber}
        />
      </View>
      {product && (
        <SampleButton
          name={`Care of ${unique}`}
          onPress={() => {
            // The store is filled before the modal opens, as navigate gets the route name alone.
            setProductState(product);
            navigate('compositionAndCareModal');
          }}
        />
      )}
    </Sample>
  );
}
