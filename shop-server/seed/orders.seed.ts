import type { FullOrder } from '../../source/orders/order.schema';
import type { Kept } from '../texts';

/** An order as the shop keeps it; `userId` is null for a guest's. */
export type KeptOrder = Kept<FullOrder> & { userId: number | null };

export const createOrders = (): KeptOrder[] => [];
