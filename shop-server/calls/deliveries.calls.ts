import { userDeliveryHistorySchema } from '../../source/core/user/user.schema';
import { Refusal, route, type Call } from '../call';

const deliveriesOf = ({ shop, customer }: Call) => shop.data.deliveries[customer.id] ?? [];

function findDelivery(call: Call) {
  const delivery = deliveriesOf(call).find(({ id }) => String(id) === call.params.deliveryId);
  if (!delivery) throw new Refusal(404);
  return delivery;
}

export const deliveriesRoutes = [
  route('GET /user/deliveryList/', userDeliveryHistorySchema, deliveriesOf),
  route('POST /user/deliveryList/:deliveryId/defaultDelivery/', null, (call) => {
    const chosen = findDelivery(call);
    for (const delivery of deliveriesOf(call)) delivery.isDefault = delivery === chosen;
  }),
  route('DELETE /user/deliveryList/:deliveryId/', null, (call) => {
    const removed = findDelivery(call);
    call.shop.data.deliveries[call.customer.id] = deliveriesOf(call).filter((delivery) => delivery !== removed);
  }),
];
