/*
 * Shows the list of cart lines priced, while being priced and after a failed recalculation, then
 * the empty cart and the information block. SampleCart builds a private cart store from the
 * special products, and the three lists below it read that store through useCartContext. A change
 * made in one list therefore shows in all three. Each list prices the cart on the device with
 * priceLines, so no server reply is needed.
 */
import { use, useMemo, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { createStore } from 'zustand';
import type { PricedLine, RecalculateReply } from '../../cart/cart.schema';
import { AdditionalInfoBlock } from '../../cart/screen/additional-info.block';
import { CartProductsListBlock } from '../../cart/screen/cart-products-list.block';
import { EmptyCartBlock } from '../../cart/screen/empty-cart.block';
import { cartContext, useCartContext, type CartContext } from '../../cart/store/cart.provider';
import { Product } from '../../catalog-data/products/product.model';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { indent } from '../../components/theme/style.constants';
import { Sample } from '../sample';
import { useSpecialProducts } from '../use-special-products';

const LONG_NAME = 'Thunderstorm Ultra Grip Waterproof Long Distance Edition';

/** By the slugs of the shop's special products: how many pieces, and what is different about the product here. */
const samples: { unique: string; amount: number; changes?: Partial<ProductCard> }[] = [
  { unique: 'sale', amount: 2 },
  { unique: 'plain', amount: 1 },
  { unique: 'last-piece', amount: 1 },
  { unique: 'out-of-stock', amount: 3 },
  { unique: 'new', amount: 12, changes: { name: LONG_NAME, price: 79_990, salePrice: 69_990 } },
];

export default function CartLinesPage() {
  return (
    <>
      <SampleCart>
        <SampleLines title="Priced" />
        <SampleLines title="Being priced" isLoading />
        <SampleLines title="After a failed recalculation" hasFailed />
      </SampleCart>
      <Sample title="Empty" style={styles.wide}>
        <EmptyCartBlock isLoading={false} />
      </Sample>
      <Sample title="Empty, while lines are on their way" style={styles.wide}>
        <EmptyCartBlock isLoading />
      </Sample>
      <Sample title="Information" style={styles.wide}>
        <AdditionalInfoBlock cart={[]} />
      </Sample>
    </>
  );
}

/** A cart of its own, which neither the phone nor the account keeps. */
function SampleCart({ children }: PropsWithChildren) {
  const appCart = use(cartContext)!;
  const { value } = useSpecialProducts();
  // Runs again when the special products arrive, as the store can't be filled before. Until then
  // the cart is an empty list. A rebuilt store starts from the samples, so changes made to the
  // earlier one are gone.
  const store = useMemo(() => {
    const all = Object.values(value?.productsData ?? {});
    // A slug that the shop doesn't have yields an empty array, which flatMap drops. The changes
    // are spread last, so they win over the product's own name and prices.
    const products = samples.flatMap(({ unique, changes }) => {
      const product = all.find((each) => each.unique === unique);
      return product ? { ...product, ...changes } : [];
    });
    return createStore<CartContext>((setState, getState) => ({
      ...appCart.getState(),
      cart: products.map(({ id, articul, sizes }, index) => {
        // Takes the first size with a truthy value in sizes, else the first size there is, else an
        // empty string. A product that is out of stock so still gets a line, which priceLines then
        // refuses.
        const size = Object.keys(sizes).find((each) => sizes[each]) ?? Object.keys(sizes)[0] ?? '';
        return { id, articul, size, amount: samples[index]?.amount ?? 1 };
      }),
      cartProducts: Object.fromEntries(products.map((product) => [product.id, product])),
      getProductAmount: () => 1,
      // Callers may pass a finished list or a function of the current one. The function gets an
      // empty list instead of a missing cart.
      async updateCart(change) {
        setState({ cart: typeof change === 'function' ? change(getState().cart ?? []) : change });
      },
      // Removes the lines of the product in whatever size, since only the id is compared. A
      // missing cart stays as it is.
      async deleteProductWithCart(id) {
        setState(({ cart }) => ({ cart: cart && cart.filter((line) => line.id !== id) }));
      },
    }));
  }, [appCart, value]);
  return <cartContext.Provider value={store}>{children}</cartContext.Provider>;
}

type SampleLinesProps = { title: string; isLoading?: boolean; hasFailed?: boolean };

function SampleLines({ title, isLoading = false, hasFailed = false }: SampleLinesProps) {
  const { cart, cartProducts } = useCartContext();
  // Priced anew only when the cart or its products change, so a redraw for other reasons hands the
  // block the same reply object.
  const reply = useMemo(() => priceLines({ cart, cartProducts }), [cart, cartProducts]);
  return (
    <Sample title={title} style={styles.wide}>
      <CartProductsListBlock
        cart={cart}
        recalculateData={hasFailed ? null : reply}
        isRecalculateLoading={isLoading}
        isActive
        isAnswered={false}
        isProductAwaited={false}
      />
    </Sample>
  );
}

// As on a screen: the blocks keep their own distance from its edge.
const styles = StyleSheet.create({ wide: { marginHorizontal: -indent.default } });

/** As the server does it for a guest, but for what is in stock. */
function priceLines({ cart, cartProducts }: Pick<CartContext, 'cart' | 'cartProducts'>): RecalculateReply {
  const priced: PricedLine[] = [];
  const refused: PricedLine[] = [];
  for (const [index, line] of (cart ?? []).entries()) {
    const product = cartProducts?.[line.id];
    // Covers three cases at once: a product that isn't in cartProducts, a size the product doesn't
    // have, and a size whose value is zero. Such a line goes unpriced into productsNotAvailable.
    if (!product?.sizes[line.size]) {
      refused.push(line);
      continue;
    }
    const onePiece = Product.getProductSalePrice(product.salePrice, product.price);
    // Sums are for the whole line, while price stays that of one piece. For 12 pieces at 79,990
    // with a sale price of 69,990 in onePiece, the discount is 10,000 * 12 = 120,000 and
    // paymentData.price is 839,880.
    const discount = (product.price - onePiece) * line.amount;
    // monobankPay is false only for the line at index 1, so that a list of two or more priced
    // lines has both kinds. The index counts refused lines too.
    priced.push({
      ...line,
      price: product.price,
      monobankPay: index !== 1,
      discountRevaluation: discount,
      // The lines read no more of it.
      paymentData: { price: onePiece * line.amount, total_gds_disc: discount } as PricedLine['paymentData'],
    });
  }
  return { products: priced, productsNotAvailable: refused };
}
