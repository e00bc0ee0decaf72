/** The phone keeps the analytics service's id of this installation here; it goes along with every new order. */
export const APP_INSTANCE_ID_STORAGE_KEY = 'APP_INSTANCE_ID';
