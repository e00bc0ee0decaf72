import { z } from 'zod';
import { saleSetSchema } from '../home.schema';

/** Where a sale set (a tile with a link) can be published. */
export const platformSetSchema = z.enum(['web', 'mobile']);
export const showOnPageSetSchema = saleSetSchema.shape.showOn.keyof();
export const setLanguageSchema = z.object({ ru: z.string(), ua: z.string() });

/** A sale set as the shop's editors see it. */
export const setManageSchema = saleSetSchema.extend({
  media: setLanguageSchema,
  name: setLanguageSchema,
  label: setLanguageSchema,
  published: z.record(platformSetSchema, z.boolean()),
});
export const setsManageSchema = z.array(setManageSchema);

const flag = z.enum(['true', 'false']).optional();
/** The filters of the list in which the shop's editors manage the sale sets. */
export const setsFiltersParamsSchema = z.object({
  isActive: flag,
  isNotActive: flag,
  showOnPage: showOnPageSetSchema.optional(),
});
