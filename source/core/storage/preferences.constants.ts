// The storage keys of the customer's choices.

/** A city's slug. */
export const CITY_KEY = 'CITY';
/** The shop in which the customer scans products. */
export const PREFFERED_STORE_KEY = 'PREFFERED_STORE';
export const PREFERRED_SHOES_SIZE_KEY = 'PREFERRED_SHOES_SIZE';
export const PREFERRED_CLOTHES_SIZE_KEY = 'PREFERRED_CLOTHES_SIZE';
export const PREFERRED_ACCESSORIES_SIZE_KEY = 'PREFERRED_ACCESSORIES_SIZE';
