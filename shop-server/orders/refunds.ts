import { addDays, format, parseISO } from 'date-fns';
import {
  refundReasonSchema,
  type RefundAvailability,
  type RefundBody,
  type RefundRequest,
} from '../../source/orders/refund.schema';
import { Refusal } from '../call';
import type { ShopData } from '../seed';
import type { KeptOrder } from '../seed/orders.seed';
import { text, type Kept } from '../texts';

type Points = Pick<ShopData, 'refundPoints'>;
type Availability = Kept<RefundAvailability>;
type Line = Availability['products'][number];
type Applicant = Pick<RefundBody, 'name' | 'surname' | 'middlename' | 'email' | 'reason'>;

const DAYS_TO_RETURN = 14;
const DAY = 'yyyy-MM-dd';
const FIRST_REQUEST_ID = 501;

/** Tells which lines of an order can be returned, in which groups and to which refund points. */
export function getRefundAvailability({ refundPoints }: Points, order: KeptOrder, now: Date): Availability {
  const backLimitDate = format(addDays(parseISO(String(order.date)), DAYS_TO_RETURN), DAY);
  const isInTime = order.refundAvailability && format(now, DAY) <= backLimitDate;

  const kept = order.products.map((line, position) => ({ line, groupId: line.groupId ?? `line-${position + 1}` }));
  // If one line of a group can't be returned, the whole group can't.
  const refused = kept.filter(({ line }) => !isInTime || line.refundDenied).map(({ groupId }) => groupId);

  const lines = kept.map(({ line, groupId }): Line => {
    const request = order.ordersRefundRequests.find(({ items }) => items.some((item) => item.group_id === groupId));
    const { productId, unique, articul, model, brand, type, section, smallImage, size, worldSize } = line;
    return {
      id: Number(productId),
      unique,
      articul,
      name: model,
      brand,
      type: type ?? '',
      section,
      image: smallImage,
      size,
      worldSize,
      amount: line.amount,
      totalFinishPrice: line.totalFinishPrice,
      storePoint: line.storePoint ?? refundPoints[0]!.storePoint,
      backLimitDate,
      groupId,
      ...(request && { refundRequestId: request.id }),
    };
  });
  const isOffered = ({ groupId, refundRequestId }: Line) =>
    Boolean(refundRequestId) || !refused.includes(String(groupId));
  const products = lines.filter(isOffered);
  const groups = [...new Map(products.map((line) => [line.groupId, line.storePoint]))];
  return {
    products,
    productsNotAvailableForReturn: lines.filter((line) => !isOffered(line)),
    delivery: groups.flatMap(([groupId, storePoint]) =>
      refundPoints.filter((point) => point.storePoint === storePoint).map((point) => ({ ...point, groupId })),
    ),
    possibleRefundReasons: groups.map(([groupId]) => ({ groupId, reasons: refundReasonSchema.options })),
  };
}

/**
 * The lines that a customer has chosen to return. Refuses the choice unless every line can still be returned, none is
 * listed twice and all groups are complete.
 */
export function chooseRefundLines(availability: Availability, wanted: RefundBody['products']) {
  const { products, productsNotAvailableForReturn } = availability;
  const lines = [...products, ...productsNotAvailableForReturn];
  const chosen = wanted.map(({ articul, size, groupId, price }) => {
    const ofArticle = lines.filter((line) => line.articul === articul);
    if (ofArticle.length === 0) throw new Refusal(40010);
    const line = ofArticle.find((line) => line.size === size && line.groupId === groupId);
    if (!line) throw new Refusal(40011);
    if (line.totalFinishPrice !== price) throw new Refusal(40012);
    return line;
  });
  if (chosen.length === 0) throw new Refusal(40014);

  const canGo = (line: Line, position: number) =>
    products.includes(line) && !line.refundRequestId && chosen.indexOf(line) === position;
  if (!chosen.every(canGo)) throw new Refusal(40019);
  const groups = chosen.map(({ groupId }) => groupId);
  if (products.some((line) => groups.includes(line.groupId) && !chosen.includes(line))) throw new Refusal(40020);
  return chosen;
}

/** Adds a refund request for these lines to the order. From then on, they can't be returned again. */
export function addRefundRequest(
  { orders, refundPoints }: Pick<ShopData, 'orders'> & Points,
  order: KeptOrder,
  lines: Line[],
  { name, surname, middlename, email, reason }: Applicant,
  now: Date,
) {
  const { delivery } = getRefundAvailability({ refundPoints }, order, now);
  const time = format(now, `${DAY} HH:mm:ss`);
  const earlier = orders.flatMap(({ ordersRefundRequests }) => ordersRefundRequests.map(({ id }) => id));
  const request: Kept<RefundRequest> = {
    id: Math.max(FIRST_REQUEST_ID - 1, ...earlier) + 1,
    ordid: order.id,
    create_date: time,
    name,
    surname,
    middlename,
    email,
    reason,
    comment: '',
    delivery: delivery.filter(({ groupId }) => lines.some((line) => line.groupId === groupId)),
    items: lines.map((line) => {
      const { totalPrice } = order.products.find(
        ({ articul, size }) => articul === line.articul && size === line.size,
      )!;
      return {
        id: line.id,
        trpoint: line.storePoint ?? 0,
        trpoint_name: refundPoints.find(({ storePoint }) => storePoint === line.storePoint)?.llc ?? '',
        cnum: order.id,
        cashbox: 1,
        art: line.articul,
        sizes: line.size,
        price: totalPrice,
        disc: totalPrice - line.totalFinishPrice,
        totalFinishPrice: line.totalFinishPrice,
        backLimitDate: line.backLimitDate ?? '',
        group_id: line.groupId,
      };
    }),
    status: { status_id: 1, status_descr: text('Заявку створено', 'Заявка создана'), datetime: time },
  };
  order.ordersRefundRequests.push(request);
}
