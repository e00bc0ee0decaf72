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

// The carriers, as the rows of delivery costs name them. Here Nova Poshta has "ch".
export const NOVA_POST_ID = 'novaPochta';
export const MEEST_POST_ID = 'meestExpress';
export const UKR_POST_ID = 'ukrPoshta';
export const PICKUP_SHOP_ID = 'pickup';
export const DELIVERY_COMPANIES = [NOVA_POST_ID, UKR_POST_ID, MEEST_POST_ID, PICKUP_SHOP_ID] as const;

export const DELIVERY_DEPARTMENT = 'department';
export const DELIVERY_COURIER = 'courier';
export const DELIVERY_POSTMAT = 'postmat';
export const DELIVERY_METHODS = [DELIVERY_DEPARTMENT, DELIVERY_COURIER, DELIVERY_POSTMAT] as const;

type CarrierAndMethod = { company: (typeof DELIVERY_COMPANIES)[number]; method: (typeof DELIVERY_METHODS)[number] };

/** The carrier and the method of each way of delivery. */
export const DELIVERY_TYPES_DISCTIONARY = {
  [DELIVERY_NOVA_POST_DEPARTMENT]: { company: NOVA_POST_ID, method: DELIVERY_DEPARTMENT },
  [DELIVERY_NOVA_POST_POSTMAT]: { company: NOVA_POST_ID, method: DELIVERY_POSTMAT },
  [DELIVERY_NOVA_POST_COURIER]: { company: NOVA_POST_ID, method: DELIVERY_COURIER },
  [DELIVERY_MEEST_POST_DEPARTMENT]: { company: MEEST_POST_ID, method: DELIVERY_DEPARTMENT },
  [DELIVERY_MEEST_POST_POSTMAT]: { company: MEEST_POST_ID, method: DELIVERY_POSTMAT },
  [DELIVERY_MEEST_POST_COURIER]: { company: MEEST_POST_ID, method: DELIVERY_COURIER },
  [DELIVERY_UKR_POST_DEPARTMENT]: { company: UKR_POST_ID, method: DELIVERY_DEPARTMENT },
  [DELIVERY_UKR_POST_COURIER]: { company: UKR_POST_ID, method: DELIVERY_COURIER },
  [DELIVERY_PICK_UP_FROM_SHOP]: { company: PICKUP_SHOP_ID, method: DELIVERY_DEPARTMENT },
} as const satisfies Record<string, CarrierAndMethod>;

/** The way back. Not every carrier has every method. */
export const DELIVERY_COMPANY_METHOD_TO_TYPE_MAPPER = {
  [NOVA_POST_ID]: {
    [DELIVERY_DEPARTMENT]: DELIVERY_NOVA_POST_DEPARTMENT,
    [DELIVERY_POSTMAT]: DELIVERY_NOVA_POST_POSTMAT,
    [DELIVERY_COURIER]: DELIVERY_NOVA_POST_COURIER,
  },
  [MEEST_POST_ID]: {
    [DELIVERY_DEPARTMENT]: DELIVERY_MEEST_POST_DEPARTMENT,
    [DELIVERY_POSTMAT]: DELIVERY_MEEST_POST_POSTMAT,
    [DELIVERY_COURIER]: DELIVERY_MEEST_POST_COURIER,
  },
  [UKR_POST_ID]: {
    [DELIVERY_DEPARTMENT]: DELIVERY_UKR_POST_DEPARTMENT,
    [DELIVERY_POSTMAT]: undefined,
    [DELIVERY_COURIER]: DELIVERY_UKR_POST_COURIER,
  },
  [PICKUP_SHOP_ID]: {
    [DELIVERY_DEPARTMENT]: DELIVERY_PICK_UP_FROM_SHOP,
    [DELIVERY_POSTMAT]: undefined,
    [DELIVERY_COURIER]: undefined,
  },
} as const;

// The keys of the checkout draft and of orders without an answer. They stand here because signing out removes both.
export const ORDER_FORM_SERIALIZATION_NAME = 'orderFormData';
export const UNANSWERED_ORDER = 'unansweredOrder';
