import { z } from 'zod';
import { rows } from '../requests/schema-reader';

const isOn = z.boolean().optional();

/** The switches with which the server turns on features of the app. A missing switch counts as off. */
export const settingsValueExistSchema = z.object({
  online: isOn,
  COD: isOn,
  COD_Mobile: isOn,
  monobank: isOn,
  meestExpressAvailability: isOn,
  reservation: isOn,
  outlet: isOn,
  newArrivals: isOn,
  savePayCardAvailability: isOn,
  refundAvailability: isOn,
  sendPurchaseGaFromMobile: isOn,
  promoModal: isOn,
  details: isOn,
  instant: isOn,
  payParts: isOn,
  promocode: isOn,
  SendFirstAppLoginBonus: isOn,
});
export type SettingsSwitches = z.infer<typeof settingsValueExistSchema>;

export const InfolineTextObjectSchema = z.object({ mobileText: z.string(), desktopText: z.string() });

export const settingsInfoLineDataSchema = z.object({
  id: z.union([z.string(), z.number()]),
  colorThemeId: z.number(),
  type: z.enum(['catalog', 'game', 'header', 'pushSubscribe', 'subscribe']),
  showInHeader: z.boolean().optional(),
  showInCatalog: z.boolean().optional(),
  text: z.union([z.string(), InfolineTextObjectSchema]).optional(),
  link: z.string().optional(),
  isCustom: z.boolean().optional(),
  callback: z.null().optional(),
  image: z.string().nullable().optional(),
  // Icons can only come from the app itself. If the server sends this field, even as null, it is a mistake.
  icon: z.never().optional(),
  duration: z.number().optional(),
});
export type InfoLine = z.infer<typeof settingsInfoLineDataSchema>;

export const settingsOrdersCancelReasonsItemSchema = z.object({
  id: z.string().nullable(),
  reason: z.string().nullable(),
});

export const settingsSchema = z.object({
  id: z.number(),
  name: z.string(),
  value: z.object({ exist: settingsValueExistSchema }),
  type: z.string().nullable(),
  promoModalStartDate: z.string(),
  promoModalEndDate: z.string(),
  /** The order total from which delivery is free; null if delivery is never free. */
  freeDeliverySumm: z.union([z.number(), z.string()]).nullable(),
  infoLineData: rows(settingsInfoLineDataSchema),
  ordersCancelReasons: rows(settingsOrdersCancelReasonsItemSchema),
  isSubscribeFormsEnabled: z.boolean().optional(),
  OutletName: z.string(),
  NewGoods: z.string(),
  monobank: z.object({
    partsLimitMin: z.number(),
    partsLimitMax: z.number(),
    minAmount: z.number(),
    maxAmount: z.number(),
    discountConstant: z.number(),
  }),
});
export type Settings = z.infer<typeof settingsSchema>;

/** For each platform, the lowest version that is still supported and the latest version, like "3.2.0". */
export const mobileVersionsSchema = z.object({
  minVersionAndroid: z.string(),
  versionAndroid: z.string(),
  minVersionIOS: z.string(),
  versionIOS: z.string(),
});
export type MobileVersions = z.infer<typeof mobileVersionsSchema>;
