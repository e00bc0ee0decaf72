import type { Discounts, PricedLine, RecalculateReply } from '../cart.schema';
import { isSameLine, type LineKey } from '../store/cart-lines.model';

/** What the server says of one line. */
export type LineAnswer = {
  pricedLine?: PricedLine;
  /** It can't be sold. */
  isRefused: boolean;
  /** The server offers the product in parts, in whatever size. */
  isPayParts: boolean;
};

export function findLineAnswer(reply: RecalculateReply | null | undefined, key: LineKey): LineAnswer {
  const isItsRow = ({ id = 0, size = '' }: PricedLine) => isSameLine({ id, size }, key);
  const pricedLine = reply?.products?.find(isItsRow);
  return {
    pricedLine,
    isRefused: !pricedLine && (reply?.productsNotAvailable ?? []).some(isItsRow),
    isPayParts: reply?.products?.find(({ id }) => id === key.id)?.monobankPay === true,
  };
}

/** The amount that the shop has left; undefined if that is enough. */
const getAllowedAmount = (pricedLine?: PricedLine) => (pricedLine?.errorCode ? (pricedLine.amount ?? 0) : undefined);

/** What a line shows with these pieces in it. */
export function getCartLine(amount: number, { pricedLine, isRefused }: Omit<LineAnswer, 'isPayParts'>) {
  const { price = 0, paymentData, ...row } = pricedLine ?? {};
  const summ = paymentData?.price ?? 0;
  // What is to be paid with a discount only the server can tell. Until it has, both sums are those of its last answer.
  const pieces = paymentData?.total_gds_disc ? (row.amount ?? amount) : amount;
  const startSumm = Math.round(100 * price * pieces) / 100;
  const discountsCarts: Discounts = {
    discount: paymentData?.total_gds_disc ?? 0,
    discountPromoCode: row.discountPromoCode ?? 0,
    discountBonus: row.discountBonus ?? 0,
    discountPromotion: row.discountPromotion ?? 0,
    discountRevaluation: row.discountRevaluation ?? 0,
    discountCard: row.discountCard ?? 0,
  };
  return {
    isProductAvailable: !isRefused && getAllowedAmount(pricedLine) !== 0,
    isPriced: pricedLine !== undefined,
    startSumm,
    summ,
    discountsCarts,
    isProductContainDiscount: discountsCarts.discount !== 0 && startSumm !== summ,
  };
}

export type CartLine = ReturnType<typeof getCartLine>;

type Correction = Pick<LineAnswer, 'pricedLine'> & {
  /** In the cart. */
  amount: number;
  /** The row is of the lines as they are now. */
  isAnswered: boolean;
  /** The customer has tapped an amount that the cart does not have yet. */
  isChanging: boolean;
};

/**
 * The amount that the line has to take over from the server; null if it may stay as it is. Every answer counts, also one
 * that says the same again, but only for the lines that it was given for.
 */
export function getCorrectedAmount({ pricedLine, amount, isAnswered, isChanging }: Correction): number | null {
  const allowed = getAllowedAmount(pricedLine);
  return allowed && allowed !== amount && isAnswered && !isChanging ? allowed : null;
}
