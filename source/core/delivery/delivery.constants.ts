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

// The carriers' names in the rows of delivery costs. Unlike above, Nova Poshta is spelled with "ch" here.
export const NOVA_POST_ID = 'novaPochta';
export const MEEST_POST_ID = 'meestExpress';
export const UKR_POST_ID = 'ukrPoshta';
export const PICKUP_SHOP_ID = 'pickup';
export const DELIVERY_COMPANIES = [NOVA_POST_ID, UKR_POST_ID, MEEST_POST_ID, PICKUP_SHOP_ID] as const;
export type DeliveryCompany = (typeof DELIVERY_COMPANIES)[number];

/**
 * For each carrier, the names of the fields that contain the carrier's id for a town: `directoryId` in the address
 * directory (`DirectoryCity`), `formId` in the order form. `name` is shown after a town that only this carrier serves,
 * in Ukrainian even if the app is in Russian.
 */
export const CARRIERS = {
  [NOVA_POST_ID]: { directoryId: 'id', formId: 'novaPoshtaId', name: 'Нова пошта' },
  [UKR_POST_ID]: { directoryId: 'idUkrPoshta', formId: 'ukrPoshtaId', name: 'Укрпошта' },
  [MEEST_POST_ID]: { directoryId: 'idMeest', formId: 'meestId', name: 'Meest' },
} as const satisfies Record<
  Exclude<DeliveryCompany, typeof PICKUP_SHOP_ID>,
  { directoryId: string; formId: string; name: string }
>;

export const DELIVERY_DEPARTMENT = 'department';
export const DELIVERY_COURIER = 'courier';
export const DELIVERY_POSTMAT = 'postmat';
export const DELIVERY_METHODS = [DELIVERY_DEPARTMENT, DELIVERY_COURIER, DELIVERY_POSTMAT] as const;

type DeliveryMethod = (typeof DELIVERY_METHODS)[number];

/** The carrier and the method of each delivery type. */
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
} as const satisfies Record<string, { company: DeliveryCompany; method: DeliveryMethod }>;

type Types = typeof DELIVERY_TYPES_DISCTIONARY;
type TypeOf<Company, Method> = {
  [Type in keyof Types]: Types[Type] extends { company: Company; method: Method } ? Type : never;
}[keyof Types];

/** The delivery type for a carrier and a method. Not every carrier has every method. */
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
} as const satisfies {
  [Company in DeliveryCompany]: { [Method in DeliveryMethod]: TypeOf<Company, Method> | undefined };
};

// The storage keys of the checkout draft and of orders without an answer. They are defined in `core/` because
// `core/session` removes both values at sign-out.
export const ORDER_FORM_SERIALIZATION_NAME = 'orderFormData';
export const UNANSWERED_ORDER = 'unansweredOrder';
