import { z } from 'zod';
import { notificationsSchema } from '../../source/notification/list/notification.schema';
import { Refusal, route, type Call } from '../call';

const pushTokenSchema = z.object({
  notificationsToken: z.string().min(1),
  platform: z.enum(['android', 'ios']),
  appVersion: z.string(),
  locale: z.enum(['ua', 'ru']),
  location: z.string(),
});

const notificationsOf = ({ shop, customer }: Call) => shop.data.notifications[customer.id] ?? [];

export const notificationsRoutes = [
  route('GET /notifications/', notificationsSchema, notificationsOf),
  route('PUT /notifications/delivered/:deliveryId/', null, (call) => {
    const delivered = notificationsOf(call).find(({ id }) => String(id) === call.params.deliveryId);
    // The app also reports push messages here, which are not in the list.
    if (delivered) delivered.viewed = true;
  }),
  route('PUT /notifications/user/:userId/read/', null, (call) => {
    if (call.params.userId !== String(call.customer.id)) throw new Refusal(403);
    for (const notification of notificationsOf(call)) notification.viewed = true;
  }),
  route('POST /users/savePushToken/', null, (call) => {
    if (call.text('token') !== call.token || !call.visitor) throw new Refusal(401);
    call.body(pushTokenSchema, 400); // not stored: the journal already contains it
  }),
];
