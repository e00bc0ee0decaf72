import type { OrderForm, SelectOption } from '../form/order-form.schema';
import type { DeliveryType } from '../../core/delivery/delivery.schema';

type CourierAddress = Pick<OrderForm, 'addressRef' | 'deliveryType' | 'deliveryStreet' | 'house' | 'flat'>;
type Question = {
  indexCOATSU: string;
  deliveryType: DeliveryType;
  deliveryStreet: SelectOption | null;
  house: string;
  flat: string;
  onSelect: (address: CourierAddress) => void;
};

export const useSelectCourier = () => ({
  navigateToSelectCourier: (_question: Question) => undefined as void,
  onSelectEvent: (_address: CourierAddress) => undefined as void,
  removeAllListeners: () => undefined as void,
});
