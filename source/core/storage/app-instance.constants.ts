/** The storage key of the analytics service's id for this installation. The id is sent with every new order. */
export const APP_INSTANCE_ID_STORAGE_KEY = 'APP_INSTANCE_ID';
