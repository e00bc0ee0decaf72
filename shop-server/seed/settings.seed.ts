import type { MobileVersions, Settings } from '../../source/core/settings/settings.schema';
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
  infoLineData: [
    {
      id: 1,
      type: 'header',
      colorThemeId: 3,
      showInHeader: true,
      text: text('🚚 *Безкоштовна доставка* від 3000 грн', '🚚 *Бесплатная доставка* от 3000 грн'),
      link: '/promotion/klubna-kartka/',
    },
    {
      id: 2,
      type: 'catalog',
      colorThemeId: 1,
      showInHeader: true,
      showInCatalog: true,
      text: text('🔥 Сезонний розпродаж: *знижки до 50 %*', '🔥 Сезонная распродажа: *скидки до 50 %*'),
      link: '/promotion/sezonnyj-rozprodazh/',
    },
    {
      id: 'push',
      type: 'pushSubscribe',
      colorThemeId: 4,
      showInCatalog: true,
      text: text(
        '🔔 Увімкніть сповіщення, щоб не пропустити новинки',
        '🔔 Включите уведомления, чтобы не пропустить новинки',
      ),
    },
    {
      id: 'subscribe',
      type: 'subscribe',
      colorThemeId: 0,
      showInCatalog: true,
      text: text('📬 Підпишіться на листи про улюблені категорії', '📬 Подпишитесь на письма о любимых категориях'),
      link: '/users/subscriptions/',
    },
    {
      id: 5,
      type: 'game',
      colorThemeId: 5,
      showInCatalog: true,
      isCustom: true,
      image: null,
      duration: 5,
      text: {
        mobileText: text('Грайте та вигравайте', 'Играйте и выигрывайте'),
        desktopText: text('Грайте та вигравайте призи щодня', 'Играйте и выигрывайте призы каждый день'),
      },
      link: 'https://example.com/game',
    },
  ],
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

export const createLimits = () => ({
  /** In hryvnias. Only a cart with dozens of expensive products reaches this sum. */
  cartSum: 200_000,
  orderSum: 50_000,
  /** How long the till accepts a club card's barcode. */
  barcodeSeconds: 60,
  /** The highest number of SMS to one phone number per day. */
  smsPerDay: 100,
});
