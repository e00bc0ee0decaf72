import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

export const notificationSchema = z.object({
  id: z.number(),
  date: z.string(),
  title: z.string(),
  text: z.string(),
  image: z.string(),
  url: z.string(),
  viewed: z.boolean(),
});
export type Notification = z.infer<typeof notificationSchema>;
export const notificationsSchema = rows(notificationSchema);
