/*
 * Shows the profile's lists of orders, promocodes and notifications, filled and empty, from
 * made-up records. The lists take no records as props, so each sample wraps its list in a context
 * with a small store of its own. That store begins as a copy of the surrounding store's state,
 * with the sample records laid over it. The surrounding providers must therefore exist before a
 * sample is drawn.
 */
import { use, useState } from 'react';
import { StyleSheet } from 'react-native';
import { createStore } from 'zustand';
import type { Promocode } from '../../cart/cart.schema';
import { cartContext } from '../../cart/store/cart.provider';
import { indent } from '../../components/theme/style.constants';
import type { Notification } from '../../notification/notification.schema';
import { NotificationContext } from '../../notification/notification.provider';
import type { Order } from '../../orders/order.schema';
import { orderContext, OrderProvider } from '../../orders/store/order.provider';
import { NotificationList } from '../../profile/lists/notification-list';
import { OrderList } from '../../profile/lists/order-list';
import { PromocodesList } from '../../profile/lists/promocodes-list';
import { Sample } from '../sample';

/**
 * An hour in milliseconds, 3,600,000, to match Date.now().
 */
const HOUR = 60 * 60 * 1000;
const LONG_TEXT =
  'Кросівки з вашого обраного подешевшали на 1000 грн, а до них — безкоштовна доставка у відділення, поштомат або додому';

const shoes = { type: 'Кросівки', brand: 'Murvento', model: 'Trail 3' };
const shirt = { type: 'Футболка', brand: 'Klyvar', model: 'Run' };
/**
 * Ids run from 1001 to 1006 by position. The records hold a part of an order's fields, hence the
 * cast through unknown.
 */
const orders = [
  { statusText: 'Очікує на оплату', statusColor: 'orange', products: [shoes] },
  { statusText: 'Сплачено, збираємо замовлення', statusColor: 'blue', products: [shirt, shoes] },
  { statusText: 'Виконано', statusColor: 'green', products: [shoes] },
  { statusText: 'Скасовано', statusColor: 'gray', products: [{ type: null, brand: '', model: 'Gift' }] },
  { statusText: 'Обробляється', products: [] },
  { paidType: 'fondy', paid: false, statusColor: 'gray', products: [shoes] },
].map((fields, index) => ({ id: 1001 + index, phone: '', ...fields }) as unknown as Order);

/**
 * The given fields come last and replace the defaults. Used as a map callback, it takes the
 * position as id, so the four notifications get 0 to 3.
 */
const notify = (fields: Partial<Notification>, index: number): Notification => ({
  id: index,
  date: '2026/12/01',
  title: 'Новинки для бігу',
  text: 'Свіжі моделі вже в каталозі.',
  image: '',
  url: '',
  viewed: true,
  ...fields,
});
const notifications = [
  { title: 'Ціну знижено', viewed: false },
  { title: 'Ціну знижено на все, що ви відклали в обране минулого літа', text: LONG_TEXT, viewed: false },
  { title: '', date: '' },
  { text: '' },
].map(notify);

/**
 * The Ukrainian format puts a comma between date and time, as in "01.12.2026, 14:30:00", and the
 * replacement leaves "01.12.2026 14:30:00". The offers are built when the module loads, so their
 * hours count from then.
 */
const endIn = (hours: number) => new Date(Date.now() + hours * HOUR).toLocaleString('uk-UA').replace(',', '');
const offer = (promo: string, description: string, hours: number) =>
  ({ promo, description, end_date: endIn(hours) }) as Promocode;
/**
 * The first offer ends in 5 hours and the second in 200, which is 8 days and 8 hours. The third
 * replaces its computed end with a word that is no date.
 */
const offers = [
  offer('SVYATO20', '−20 % до вашого свята', 5),
  offer('VIDHUK3', LONG_TEXT, 200),
  { ...offer('BIHAYMO', '', 0), end_date: 'скоро' },
];

export default function ProfileListsPage() {
  return (
    <>
      <Sample title="OrderList" style={styles.wide}>
        <OrderProvider>
          <SampleOrders orders={orders} />
        </OrderProvider>
      </Sample>
      <Sample title="Without orders" style={styles.wide}>
        <OrderProvider>
          <SampleOrders orders={[]} />
        </OrderProvider>
      </Sample>
      <Sample title="PromocodesList" style={styles.wide}>
        <SamplePromocodes offers={offers} />
      </Sample>
      <Sample title="One promocode" style={styles.wide}>
        <SamplePromocodes offers={offers.slice(0, 1)} />
      </Sample>
      <Sample title="Without promocodes" style={styles.wide}>
        <SamplePromocodes offers={[]} />
      </Sample>
      <Sample title="NotificationList" style={styles.wide}>
        <SampleNotifications notifications={notifications} />
      </Sample>
      <Sample title="Without notifications" style={styles.wide}>
        <SampleNotifications notifications={[]} />
      </Sample>
    </>
  );
}

/**
 * Of two items with the same id the later one stays. Integer-like keys are enumerated in ascending
 * order, so the stores hold a separate list of ids to keep the order of the items.
 */
const toRecords = <Item extends { id: number }>(items: Item[]) =>
  Object.fromEntries(items.map((item) => [item.id, item]));

function SampleOrders({ orders }: { orders: Order[] }) {
  // The assertion relies on a provider above; the page puts an OrderProvider around each of these
  // samples.
  const app = use(orderContext)!;
  // The initialiser runs once per mount, so the store survives renders, but later changes of the
  // prop or of the surrounding store do not reach it.
  const [store] = useState(() =>
    createStore(() => ({ ...app.getState(), orders: toRecords(orders), ordersList: orders.map(({ id }) => id) })),
  );
  return (
    <orderContext.Provider value={store}>
      <OrderList />
    </orderContext.Provider>
  );
}

/**
 * The page adds no cart provider of its own, so one must stand above it. The sample replaces just
 * the personal promocodes in the copied state.
 */
function SamplePromocodes({ offers }: { offers: Promocode[] }) {
  const app = use(cartContext)!;
  const [store] = useState(() => createStore(() => ({ ...app.getState(), personalPromocodes: offers })));
  return (
    <cartContext.Provider value={store}>
      <PromocodesList onReload={() => {}} />
    </cartContext.Provider>
  );
}

/**
 * Records and id list are made from the same array, so each listed id has its record.
 */
function SampleNotifications({ notifications }: { notifications: Notification[] }) {
  const app = use(NotificationContext)!;
  const [store] = useState(() =>
    createStore(() => ({
      ...app.getState(),
      notifications: toRecords(notifications),
      notificationsList: notifications.map(({ id }) => id),
    })),
  );
  return (
    <NotificationContext.Provider value={store}>
      <NotificationList />
    </NotificationContext.Provider>
  );
}

const styles = StyleSheet.create({ wide: { marginHorizontal: -indent.default } });
