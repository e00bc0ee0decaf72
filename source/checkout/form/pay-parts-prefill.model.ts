import type { Settings } from '../../core/settings/settings.schema';

/** What the chain's settings allow for an order of this sum; null while there is no sum or no settings. */
export function getOrderParametersAvailability(settings: Partial<Settings>, orderSum: number) {
  const { value, monobank, freeDeliverySumm } = settings;
  if (!orderSum || !value) return null;
  const { exist } = value;
  const isWithinLimits = monobank !== undefined && monobank.minAmount <= orderSum && orderSum <= monobank.maxAmount;
  return {
    payment: {
      COD_Mobile: exist.COD_Mobile === true,
      COD: exist.COD_Mobile === true,
      onlinePayment: exist.online === true,
      monobankPayment: exist.monobank === true && isWithinLimits,
    },
    isFreeDelivery: Boolean(freeDeliverySumm) && Number(freeDeliverySumm) <= orderSum,
    isMeestAvailable: exist.meestExpressAvailability === true,
  };
}
