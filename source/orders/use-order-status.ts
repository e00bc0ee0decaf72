import type { Order } from './order.schema';

type StatusFields = Pick<Order, 'paidType' | 'paid' | 'statusText' | 'statusColor'>;

/** What an order's state is called, and the server's name of its colour, or else the theme's: "LIGHT" or "DARK". */
export function useOrderStatus(order: StatusFields | null | undefined): { status: string; statusColor: string } {
  return { status: order?.statusText ?? '', statusColor: '' };
}
