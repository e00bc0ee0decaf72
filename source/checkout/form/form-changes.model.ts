import { CARRIERS, DELIVERY_TYPES_DISCTIONARY } from '../../core/delivery/delivery.constants';
import type { DeliveryType } from '../../core/delivery/delivery.schema';
import type { FullDirectoryCity } from '../directory/delivery.schema';
import type { OrderForm } from './order-form.schema';

const NO_ADDRESS = {
  deliveryDepartment: null,
  deliveryPostmat: null,
  deliveryStreet: null,
  deliveryShop: null,
  house: '',
  flat: '',
  addressRef: '',
} satisfies Partial<OrderForm>;

/** Another city: nothing that was chosen for the one before holds there. */
export const getCityChange = (city: FullDirectoryCity, indexCOATSU: string): Partial<OrderForm> => ({
  ...NO_ADDRESS,
  indexCOATSU,
  deliveryCity: {
    label: city.name,
    value: indexCOATSU,
    ...Object.fromEntries(Object.values(CARRIERS).map(({ formId, directoryId }) => [formId, city[directoryId]])),
    availability: city.availability,
  },
  deliveryType: null,
  paymentMethod: null,
});

const getCarrier = (type: DeliveryType | null) => type && DELIVERY_TYPES_DISCTIONARY[type].company;

/** Another way of delivery. Only the same carrier knows the points and streets that were chosen before. */
export const getDeliveryTypeChange = (before: DeliveryType | null, next: DeliveryType): Partial<OrderForm> => ({
  ...(getCarrier(before) !== getCarrier(next) && NO_ADDRESS),
  deliveryType: next,
  paymentMethod: null,
});
