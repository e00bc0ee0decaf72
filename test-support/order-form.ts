import { DEFAULT_ORDER_CREATE_FORM_DATA, type OrderForm } from '../source/checkout/form/order-form.schema';

/** A form that can be ordered: to a branch in Kyiv, paid by card. */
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
