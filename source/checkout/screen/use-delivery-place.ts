import { useStableCallback } from '../../components/use-stable-callback';
import { DELIVERY_PICK_UP_FROM_SHOP } from '../../core/delivery/delivery.constants';
import {
  courierDeliveryTypeSchema,
  postmatDeliveryTypeSchema,
  type DeliveryType,
} from '../../core/delivery/delivery.schema';
import { useRequiredContext } from '../../core/stores/store';
import { orderFormContext } from '../form/order-form.provider';
import type { OrderForm } from '../form/order-form.schema';
import { useSelectCourier } from '../pickers/use-select-courier';
import { useSelectDepartment } from '../pickers/use-select-department';
import { useSelectShop } from '../pickers/use-select-shop';

export function getPlaceKind(type: DeliveryType) {
  if (type === DELIVERY_PICK_UP_FROM_SHOP) return 'shop';
  if (courierDeliveryTypeSchema.safeParse(type).success) return 'courier';
  return postmatDeliveryTypeSchema.safeParse(type).success ? 'postmat' : 'department';
}

/** Opens the picker that belongs to a way of delivery, and puts its answer into the form. */
export function useDeliveryPlace() {
  const store = useRequiredContext(orderFormContext);
  const { navigateToSelectDepartment } = useSelectDepartment();
  const { navigateToSelectCourier } = useSelectCourier();
  const { navigateToSelectShop } = useSelectShop();

  return useStableCallback((deliveryType: DeliveryType) => {
    const { form, updateOrderFormData } = store.getState();
    const kind = getPlaceKind(deliveryType);
    const settlement = { indexCOATSU: form.indexCOATSU ?? '', deliveryType };
    // A customer may tap another city, and open the picker before that city has loaded. Once the form contains the new
    // city, a place that was picked for the old city is ignored.
    const fill = (place: Partial<OrderForm>) => {
      if (store.getState().form.indexCOATSU === form.indexCOATSU) updateOrderFormData(place);
    };

    if (kind === 'shop') {
      return navigateToSelectShop({
        initialShopId: form.deliveryShop?.shopTrpointId ?? null,
        onSelect: (deliveryShop) => fill({ deliveryShop }),
      });
    }
    if (kind === 'courier') {
      const { deliveryStreet, house, flat } = form;
      return navigateToSelectCourier({ ...settlement, deliveryStreet, house, flat, onSelect: fill });
    }
    const field = kind === 'postmat' ? 'deliveryPostmat' : 'deliveryDepartment';
    navigateToSelectDepartment({
      ...settlement,
      screenType: kind,
      initialValue: form[field]?.value ?? null,
      onSelect: (point) => fill({ [field]: point }),
    });
  });
}
