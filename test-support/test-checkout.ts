import type { PickupShop } from '../source/catalog-data/shops/shop.schema';
import {
  DEFAULT_ORDER_CREATE_FORM_DATA,
  type OrderForm,
  type SelectSearchOption,
} from '../source/checkout/form/order-form.schema';
import { DELIVERY_TYPES_DISCTIONARY } from '../source/core/delivery/delivery.constants';
import type { DeliveryCostRow, DeliveryType } from '../source/core/delivery/delivery.schema';

/**
 * Returns a row of the delivery costs. Checkout lists a delivery type only if the costs have a row for it. If
 * `paidType` is a payment method, the row also allows this method for the delivery type.
 */
export function costRow(
  type: DeliveryType,
  paidType: DeliveryCostRow['paidType'] = 'notSelected',
  fields: Partial<DeliveryCostRow> = {},
): DeliveryCostRow {
  const { company, method } = DELIVERY_TYPES_DISCTIONARY[type];
  return {
    id: 1,
    platform: 'app',
    deliveryService: company,
    deliveryType: method,
    paidType,
    percent: 0,
    commentPriceWithinLimit: '80 грн',
    commentPriceBeyondLimit: 'Безкоштовно',
    colorAccentPriceWithinLimit: false,
    colorAccentPriceBeyondLimit: true,
    ...fields,
  };
}

/** A city in which every carrier offers all its delivery types. */
export const kyiv = {
  label: 'Київ',
  value: '8000000000',
  meestId: 'meest-kyiv',
  novaPoshtaId: 'nova-kyiv',
  ukrPoshtaId: '29713',
  availability: {
    meestDepartments: true,
    meestPostmats: true,
    novaPoshtaDepartments: true,
    novaPoshtaPostmats: true,
    ukrPoshtaDepartments: true,
  },
} satisfies SelectSearchOption;

export const pickupShop = (id: number): PickupShop => ({
  id,
  name: `ZELVORA ${id}`,
  trpoint: 100 + id,
  address: '',
  cityId: 7,
  description: '',
  metadescr: '',
  metakeys: '',
  metatitle: '',
  unique: '',
  tel: '',
  tmpClosed: 0,
  sortOrder: 0,
});

/** A complete order form: delivery to a branch in Kyiv, paid by card. */
export const filledForm: OrderForm = {
  ...DEFAULT_ORDER_CREATE_FORM_DATA,
  name: 'Ірина',
  surname: 'Мельник',
  middleName: 'Петрівна',
  phone: '+380931112233',
  email: 'iryna@example.com',
  indexCOATSU: '8000000000',
  deliveryCity: { label: 'Київ', value: '8000000000' },
  deliveryType: 'novaPoshta',
  deliveryDepartment: { label: 'Відділення №5', value: 'branch-5' },
  paymentMethod: 'liqpay',
};

export const street = { label: 'вул. Садова', value: 'street-4' };
