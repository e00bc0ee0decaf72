export const DELIVERY_NOVA_POST_DEPARTMENT = 'novaPoshta';
export const DELIVERY_NOVA_POST_POSTMAT = 'novaPoshtaPostmat';
export const DELIVERY_NOVA_POST_COURIER = 'novaPoshtaTD';
export const DELIVERY_MEEST_POST_DEPARTMENT = 'meestDepartment';
export const DELIVERY_MEEST_POST_POSTMAT = 'meestPostmat';
export const DELIVERY_MEEST_POST_COURIER = 'meestTD';
export const DELIVERY_UKR_POST_DEPARTMENT = 'ukrPoshta';
/** Appears in orders and delivery costs only: nobody can choose it. */
export const DELIVERY_UKR_POST_COURIER = 'ukrPoshtaTD';
export const DELIVERY_PICK_UP_FROM_SHOP = 'pickup';

/** The key of the checkout draft on the phone. It stands here because signing out removes the draft. */
export const ORDER_FORM_SERIALIZATION_NAME = 'orderFormData';
