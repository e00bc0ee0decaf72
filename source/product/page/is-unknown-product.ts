import type { ExtendedErrorClass } from '../../core/errors/errors';

/** No such product, or one that is not open to view. After any other failure it may still be there. */
export const isUnknownProduct = ({ payload }: ExtendedErrorClass) => payload.code === 4041 || payload.code === 4042;
