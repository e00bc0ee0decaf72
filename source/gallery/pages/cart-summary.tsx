/*
 * Shows the price summary as the cart, checkout and order screens set it up, for customers with
 * and without a card, codes and offers. The replies are made by getReply; Summary derives its sums
 * from them as props for CartModule. Customer surrounds it with three pretended stores, for the
 * session, the user and the offers. The page holds the loading flag and the chosen code, which the
 * buttons and blocks switch. The accordion and the sheet with the details of a line have samples
 * of their own.
 */
import { use, useState, type Context, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { createStore, type StoreApi } from 'zustand';
import { userContext } from '../../account/store/user.provider';
import { EMPTY_CART_RECALCULATE } from '../../cart/cart.constants';
import type { Promocode, RecalculateReply } from '../../cart/cart.schema';
import { getCartData } from '../../cart/prices/cart-order.model';
import { usePriceDetailsSales } from '../../cart/prices/use-price-details-sales';
import { cartContext } from '../../cart/store/cart.provider';
import { CartModule } from '../../cart/summary/cart-module.block';
import { AccordionBlock } from '../../components/scrolling/accordion.block';
import { indent } from '../../components/theme/style.constants';
import { useBoolean } from '../../components/use-boolean';
import { transformDateToString } from '../../core/dates/date.helpers';
import { appContext } from '../../core/stores/app.provider';
import type { User } from '../../core/user/user.schema';
import { useNavigation } from '../../routing/navigation.model';
import { NoteText } from '../note-text';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';
import { usePayPartsSamples } from '../use-pay-parts-samples';
import { useSpecialProducts } from '../use-special-products';

const CARD = '2900000000017';
const HOUR = 60 * 60 * 1000;

type Sums = Partial<
  Record<'price' | 'salePrice' | 'discountRevaluation' | 'discountCard' | 'discountPromoCode', number>
>;

/**
 * Builds a whole reply from a few sums by laying them over the empty cart, so fields not named
 * keep their empty values. The lines are empty objects: only their number means anything. The
 * total discount is derived as price minus salePrice, so a caller must give both; for 9200 and
 * 6780 it is 2420.
 */
function getReply(sums: Sums, { errorCodes = [] as number[], predicted = 0, lines = 2 } = {}): RecalculateReply {
  const { price = 0, salePrice = 0 } = sums;
  const empty = EMPTY_CART_RECALCULATE.cart;
  return {
    cart: {
      ...empty,
      ...sums,
      errorCodes,
      paymentData: {
        ...empty.paymentData,
        zelv_total_disc: price - salePrice,
        total_card_disc_predict: predicted,
      },
    },
    products: Array.from({ length: lines }, () => ({})),
  };
}

// Two pieces of the sale's product and one at full price.
const withCard = getReply({ price: 9200, salePrice: 6780, discountRevaluation: 2000, discountCard: 420 });
/**
 * The sums have to add up by hand, as nothing checks them: 9200 - 2000 - 300 - 180 = 6720.
 */
const withCode = getReply(
  { price: 9200, salePrice: 6720, discountRevaluation: 2000, discountCard: 300, discountPromoCode: 180 },
  { errorCodes: [4007] },
);
/**
 * No card discount is taken off, so 9200 - 2000 = 7200. The 420 goes only into
 * total_card_disc_predict and doesn't lower salePrice.
 */
const withoutCard = getReply({ price: 9200, salePrice: 7200, discountRevaluation: 2000 }, { predicted: 420 });
const single = getReply({ price: 1200, salePrice: 1200 }, { lines: 1 });
/**
 * Long numbers with fractions, to see how they fit: 999,990.55 - 120,000.5 - 30,000 = 849,990.05.
 */
const large = getReply(
  { price: 999_990.55, salePrice: 849_990.05, discountRevaluation: 120_000.5, discountCard: 30_000 },
  { errorCodes: [4006], lines: 12 },
);

/**
 * The end is counted from now, so the samples don't grow old: 10 hours ahead for a close end, 100
 * hours for a little over four days. toTimeString begins with the local hh:mm:ss, and the slice
 * keeps just these eight characters.
 */
const getOffer = (promo: string, discount: number, hours: number): Promocode => {
  const end = new Date(Date.now() + hours * HOUR);
  return {
    promo,
    discount,
    description: '',
    start_date: '',
    end_date: `${transformDateToString(end)} ${end.toTimeString().slice(0, 8)}`,
    with_dc: 0,
    personal: false,
  };
};

export default function CartSummaryPage() {
  const [isLoading, loading] = useBoolean();
  // Only the first sample reads this code: with it set, the reply changes from withCard to
  // withCode. toggleCode is handed to the other cart samples and to checkout as well, so a press
  // there changes the first sample too.
  const [code, setCode] = useState('');
  const payPartsProducts = usePayPartsSamples();
  const toggleCode = () => setCode(code ? '' : 'SPORT15');
  // Shared by the cart samples. Checkout takes only isLoading from the page, and the order samples
  // take none of it.
  const cart = { isInitialOpened: true, isAnimationDisabled: true, isOrderEnabled: true, isLoading };

  // getOffer is called on every render, but the stores below Customer keep the offers of their
  // first one. The end dates therefore don't move when the code or the loading flag is switched.
  return (
    <>
      <SampleButton name="Recalculate" onPress={loading.toggle} />
      <Sample title="Cart: a club card, and offers of which one ends today" style={styles.wide}>
        <Customer
          card={CARD}
          offers={[getOffer('SPORT15', 180, 10), getOffer('WELCOME', 0, 100), getOffer('AUTUMN', 90, 200)]}
        >
          <Summary
            reply={code ? withCode : withCard}
            {...cart}
            payPartsProducts={payPartsProducts}
            selectedPromocode={code}
            openPromocode={toggleCode}
          />
        </Customer>
      </Sample>
      <Sample title="Cart of a guest, with an offer for some days" style={styles.wide}>
        <Customer isGuest offers={[getOffer('SPORT15', 180, 100)]}>
          <Summary reply={withoutCard} {...cart} openPromocode={toggleCode} />
        </Customer>
      </Sample>
      <Sample title="Cart without a card, offers and discounts" style={styles.wide}>
        <Customer>
          <Summary reply={single} {...cart} openPromocode={toggleCode} />
        </Customer>
      </Sample>
      <Sample title="Cart with large sums and a long code" style={styles.wide}>
        <Customer card={CARD}>
          <Summary
            reply={large}
            {...cart}
            selectedPromocode="AVERYLONGPROMOCODETHATNOBODYCANREMEMBER2026"
            openPromocode={toggleCode}
          />
        </Customer>
      </Sample>
      <Sample title="Checkout" style={styles.wide}>
        <Customer card={CARD}>
          <Summary reply={withCard} isLoading={isLoading} openPromocode={toggleCode} />
        </Customer>
      </Sample>
      <Sample title="Order" style={styles.wide}>
        <Customer card={CARD}>
          <Summary
            reply={withCode}
            selectedPromocode="SPORT15"
            isInteractionDisabled
            isInitialOpened
            suffix={<NoteText>The payment of the order</NoteText>}
          />
        </Customer>
      </Sample>
      <Sample title="Order created" style={styles.wide}>
        <Customer isGuest>
          <Summary reply={withoutCard} isInteractionDisabled />
        </Customer>
      </Sample>
      <Sample title="AccordionBlock: open, closed, fixed">
        {[{ isInitialOpened: true }, {}, { isInitialOpened: true, isDisabled: true }].map((state, index) => (
          <AccordionBlock key={index} title="Heading" {...state}>
            <NoteText style={styles.text}>
              The body of the accordion, which a tap on the heading opens and closes.
            </NoteText>
          </AccordionBlock>
        ))}
      </Sample>
      <Sample title="SalesDetailsModal">
        <LineDetailsButton />
      </Sample>
    </>
  );
}

/**
 * Leaves out the two props that Summary works out from the reply, so a sample can't pass sums that
 * disagree with it through them.
 */
type SummaryProps = Omit<Parameters<typeof CartModule>[0], 'recalculateData' | 'sales'> & { reply: RecalculateReply };

/** As the screens fill it. */
function Summary({ reply, ...props }: SummaryProps) {
  const sums = getCartData(reply, null);
  // A hook, which is why Summary is a component and not a plain function: it runs below the
  // providers of Customer, not in the page above them.
  const sales = usePriceDetailsSales(sums);
  // The caller's props are spread last and so win over a derived value of the same name.
  return <CartModule recalculateData={reply} {...sums} sales={sales} {...props} />;
}

type CustomerProps = { isGuest?: boolean; card?: string; offers?: Promocode[]; children: ReactNode };

/** Somebody of whom neither the phone nor the shop knows. */
function Customer({ isGuest, card, offers = [], children }: CustomerProps) {
  // A guest has neither session nor user. Anybody else gets a session, and a user who carries only
  // the card, undefined when none is given; the cast hides that the other fields are absent.
  const session = isGuest ? null : { id: 1, token: null, role: 'user' as const };
  return (
    <Pretend context={appContext} part={{ techStore: { session } }}>
      <Pretend context={userContext} part={{ user: isGuest ? null : ({ card } as User) }}>
        <Pretend context={cartContext} part={{ promocodes: offers }}>
          {children}
        </Pretend>
      </Pretend>
    </Pretend>
  );
}

/**
 * Value ties the part to the context's own state, so a key that the store doesn't have is a type
 * error.
 */
type PretendProps<Value> = { context: Context<StoreApi<Value> | null>; part: Partial<Value>; children: ReactNode };

/** The app's store with something else in it. */
function Pretend<Value>({ context, part, children }: PretendProps<Value>) {
  const app = use(context)!;
  // The merge is shallow: a key named in part replaces the app's value whole, so techStore here
  // holds nothing but the session. The store is made once, from the state at mounting, and follows
  // neither the app nor a new part afterwards.
  const [store] = useState(() => createStore<Value>()(() => ({ ...app.getState(), ...part })));
  return <context.Provider value={store}>{children}</context.Provider>;
}

function LineDetailsButton() {
  const { navigate } = useNavigation();
  const product = Object.values(useSpecialProducts().value?.productsData ?? {}).find(({ unique }) => unique === 'sale');
  // Without the product there is nothing to open, so no button appears while the special products
  // load or when none has this slug.
  if (!product) return null;
  // The product is copied to lengthen its name, which leaves the loaded one alone. The sums agree
  // with each other: 300 + 2000 = 2300, and 8000 - 2300 = 5700.
  const open = () =>
    navigate('salesDetailsModal', {
      product: { ...product, name: `${product.name} Thunderstorm Ultra Grip Waterproof Long Distance Edition` },
      oldPrice: { title: 'Price', amount: 8000 },
      totalPrice: { amount: 5700 },
      sales: {
        amount: 2300,
        data: [
          { title: 'By card', amount: 300 },
          { title: 'Sale', amount: 2000 },
        ],
      },
    });
  return <SampleButton name="A line of the cart" onPress={open} />;
}

const styles = StyleSheet.create({
  // As on a screen: the block keeps its own distance from the edge.
  wide: { marginHorizontal: -indent.default },
  text: { paddingVertical: indent.doubleMiddle },
});
