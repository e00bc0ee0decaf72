import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

/** A shop where the cart can be picked up. */
export const pickupShopSchema = z.object({
  id: z.number(),
  address: z.string(),
  cityId: z.number(),
  description: z.string(),
  metadescr: z.string(),
  metakeys: z.string(),
  metatitle: z.string(),
  name: z.string(),
  unique: z.string(),
  tel: z.string(),
  trpoint: z.number(),
  /** 0 unless the shop is temporarily closed. */
  tmpClosed: z.number(),
  sortOrder: z.number(),
});
export type PickupShop = z.infer<typeof pickupShopSchema>;
export const pickupShopsSchema = rows(pickupShopSchema);

export const shopSchema = z.object({
  ...pickupShopSchema.shape,
  /** The city's `linkUnique`. */
  cityUnique: z.string(),
});
export type Shop = z.infer<typeof shopSchema>;
export const shopsSchema = rows(shopSchema);
