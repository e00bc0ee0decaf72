import type { MobileVersions, Settings } from '../../source/core/settings.schema';
import { text, type Kept } from '../texts';

export const createVersions = (): MobileVersions => ({
  minVersionAndroid: '1.0.0',
  versionAndroid: '1.0.0',
  minVersionIOS: '1.0.0',
  versionIOS: '1.0.0',
});

export const createSettings = (): Kept<Settings> => ({
  id: 1,
  name: 'buttons',
  type: 'mob',
  value: {
    exist: {
      online: true,
      COD: true,
      COD_Mobile: true,
      monobank: true,
      meestExpressAvailability: true,
      reservation: true,
      outlet: true,
      newArrivals: true,
      savePayCardAvailability: true,
      refundAvailability: true,
      sendPurchaseGaFromMobile: true,
      promoModal: true,
      details: true,
      instant: true,
      payParts: true,
      promocode: true,
      SendFirstAppLoginBonus: true,
    },
  },
  promoModalStartDate: '',
  promoModalEndDate: '',
  freeDeliverySumm: 3000,
  infoLineData: [],
  ordersCancelReasons: [
    { id: 'changedMind', reason: text('Передумав(ла) купувати', 'Передумал(а) покупать') },
    { id: 'foundCheaper', reason: text('Знайшов(ла) дешевше', 'Нашел(ла) дешевле') },
    { id: 'wrongOrder', reason: text('Помилка в замовленні', 'Ошибка в заказе') },
    { id: 'anotherReason', reason: text('Інша причина', 'Другая причина') },
  ],
  isSubscribeFormsEnabled: true,
  OutletName: text('Аутлет', 'Аутлет'),
  NewGoods: text('Новинки', 'Новинки'),
  monobank: { partsLimitMin: 3, partsLimitMax: 12, minAmount: 500, maxAmount: 50000, discountConstant: 0 },
});
