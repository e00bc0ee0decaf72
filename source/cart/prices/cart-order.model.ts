import type { FullOrder } from '../../orders/order.schema';
import { PROMOCODE_NOT_ALL_EXIST_CODE, PROMOCODE_SUCCESS_CODE } from '../cart.constants';
import type { Discounts, RecalculateReply } from '../cart.schema';

/** Whatever the server takes off a cart or an order, apart from the sums of it all. */
export type DiscountKind = Exclude<
  Extract<keyof Discounts | keyof FullOrder, `discount${string}`>,
  'discount' | 'discountTotal'
>;

/** The sums that a summary shows, in hryvnias. */
export type CartData = Record<DiscountKind, number> & {
  discountTotal: number;
  totalFinishPrice: number;
  totalStartPrice: number;
  /** The club card that they were reckoned with. */
  appliedDc: string | null;
  /** What a club card would take off for a customer who has none. */
  predictDiscountCard: number;
};

export const EMPTY_CART_DATA: CartData = {
  discountCard: 0,
  discountBonus: 0,
  discountPromoCode: 0,
  discountPromotion: 0,
  discountRevaluation: 0,
  discountTotal: 0,
  totalFinishPrice: 0,
  totalStartPrice: 0,
  appliedDc: null,
  predictDiscountCard: 0,
};

/** Why the promocode does not count or counts only in part; null where the answer says nothing of codes. */
export const getPromocodeErrors = (reply?: RecalculateReply | null) =>
  reply?.cart?.errorCodes?.filter((code) => code !== PROMOCODE_SUCCESS_CODE && code !== PROMOCODE_NOT_ALL_EXIST_CODE) ??
  null;

/** What became of the promocode in one recalculation. Each one makes a record of its own. */
export type PromocodeAnswer = {
  /** The code that it was asked with; empty for none. */
  promocode: string;
  /** As `getPromocodeErrors` gives them; null also where the recalculation itself has failed. */
  errors: number[] | null;
  /** Nothing has been said of the code, which stays on the order. */
  isLost?: boolean;
};

/** What a club card would take off for a customer who has none. */
export const selectDCSaleTotalPrice = (reply?: RecalculateReply | null) =>
  reply?.cart?.paymentData.total_card_disc_predict ?? 0;

export const getCartData = (reply: RecalculateReply, userDc: string | null): CartData => {
  const { cart } = reply;
  return {
    discountCard: cart?.discountCard ?? 0,
    discountBonus: cart?.discountBonus ?? 0,
    discountPromoCode: cart?.discountPromoCode ?? 0,
    discountPromotion: cart?.discountPromotion ?? 0,
    discountRevaluation: cart?.discountRevaluation ?? 0,
    discountTotal: cart?.paymentData.zelv_total_disc ?? 0,
    totalFinishPrice: cart?.salePrice ?? 0,
    totalStartPrice: cart?.price ?? 0,
    appliedDc: userDc,
    predictDiscountCard: selectDCSaleTotalPrice(reply),
  };
};

export const getOrderCartData = (order: FullOrder): CartData => ({
  discountCard: order.discountCard,
  discountBonus: order.discountBonus,
  discountPromoCode: order.discountPromoCode,
  discountPromotion: order.discountPromotion,
  discountRevaluation: order.discountRevaluation,
  discountTotal: order.discountTotal,
  totalFinishPrice: order.totalFinishPrice,
  totalStartPrice: order.totalPrice,
  appliedDc: order.card,
  predictDiscountCard: 0,
});
