import type { SavedDelivery } from '../../source/core/user/user.schema';
import type { Kept } from '../texts';
import { createUsers, CUSTOMER_A } from './customers.seed';
import { createDeliveryPoints, createSettlements, createStreets } from './directory.seed';
import { createShops } from './shops.seed';

/** The saved deliveries of each customer, by the customer's id. One of them is the default. */
export function createDeliveries(): Record<number, Kept<SavedDelivery>[]> {
  const { name, surname, middleName, phone, email } = createUsers().find(({ id }) => id === CUSTOMER_A)!;
  const street = createStreets()[0]!;
  const { index: indexCOATSU } = street;
  const { name: city } = createSettlements().find((settlement) => settlement.indexCOATSU === indexCOATSU)!;
  const shop = createShops()[0]!;
  const points = createDeliveryPoints().filter(({ index }) => index === indexCOATSU);
  const toPoint = (kind: 'novaPoshta' | 'meestPostmat') => {
    const point = points.find((point) => point.kind === kind)!;
    return { post: point.name, refPost: point.departmentId };
  };

  const receiver = { name, surname, middleName, phone, email, city, indexCOATSU };
  const place = { post: null, refPost: null, address: null, refAddress: null, flat: null, house: null };
  const parcel = { ...receiver, ...place, shopId: null, shopAddress: null, isDefault: false };
  return {
    [CUSTOMER_A]: [
      { id: 1, ...parcel, deliveryType: 'novaPoshta', ...toPoint('novaPoshta'), isDefault: true },
      { id: 2, ...parcel, deliveryType: 'meestPostmat', ...toPoint('meestPostmat') },
      {
        id: 3,
        ...parcel,
        deliveryType: 'novaPoshtaTD',
        address: street.name,
        refAddress: street.addressRef,
        house: '12',
        flat: '7',
      },
      { id: 4, ...parcel, deliveryType: 'pickup', shopId: shop.id, shopAddress: shop.address },
    ],
  };
}
