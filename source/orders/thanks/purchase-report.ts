import { CURRENCY, LOG_PURCHASE, type AnalyticsEvents } from '../../analytics/analytics-events.constants';
import { sendAnalyticsEvent } from '../../analytics/use-mobile-analitics';
import { appConfig } from '../../core/config';
import { unknownToError, ValidationError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { getAsyncStorageData, setAsyncStorageData } from '../../core/storage/storage';
import { createQueue } from '../../core/stores/queue';
import type { FullOrder } from '../order.schema';

type PurchasedOrder = Pick<FullOrder, 'id' | 'products' | 'totalFinishPrice' | 'promoCode'>;

/** The storage key for the numbers of the reported orders, which are stored as one string: "41, 415". */
const PURCHASE_ANALYTICS_LS_NAME = 'purchaseOrderIds';

const inTurn = createQueue();

export function getPurchaseEvent({
  products,
  totalFinishPrice,
  promoCode,
}: PurchasedOrder): AnalyticsEvents[typeof LOG_PURCHASE] {
  if (products.length === 0 || !totalFinishPrice)
    throw new ValidationError('handleSendLogPurchase - orderProducts or value is empty');
  return {
    coupon: promoCode ?? '',
    currency: CURRENCY,
    value: totalFinishPrice,
    items: products.map((line) => ({
      item_id: line.articul,
      item_name: line.model,
      item_brand: line.brand,
      item_category: line.type || line.section,
      quantity: line.amount,
      price: line.totalFinishPrice,
    })),
  };
}

/** Returns the stored list with one more order; null if the list already contains the order. */
export function addReportedOrder(kept: unknown, id: number): string | null {
  const ids: string[] = (typeof kept === 'string' && kept.match(/\d+/g)) || [];
  return ids.includes(String(id)) ? null : [...ids, id].join(', ');
}

/**
 * Reports a purchase to the analytics service, only once for each order, even after a restart. On "dev", testers see
 * the report instead.
 */
export const reportPurchase = (order: PurchasedOrder, tellTester: (text: string) => void) =>
  inTurn(async () => {
    const reported = addReportedOrder(await getAsyncStorageData(PURCHASE_ANALYTICS_LS_NAME), order.id);
    if (reported === null) return;
    try {
      const event = getPurchaseEvent(order);
      const { environment } = appConfig;
      if (environment === 'dev') {
        tellTester(`Will send analytics on prod env, [currentEnv - ${environment}], ${JSON.stringify(event)}`);
      } else {
        if (!(await sendAnalyticsEvent(LOG_PURCHASE, event))) return;
        logger.debug('logPurchase - OK [use-purchase-analytics]', event);
      }
      await setAsyncStorageData(PURCHASE_ANALYTICS_LS_NAME, reported);
    } catch (error) {
      logger.warn(
        unknownToError(error).setScope('handleSendLogPurchase [use-purchase-analytics]', { orderId: order.id }),
      );
    }
  });
