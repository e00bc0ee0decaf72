import { expect, it, vi } from 'vitest';
import { createAppEvents } from './app-event.provider';

it('passes a value only to the latest listener for the event, and to nobody after its removal', () => {
  const { addEventListener, emitEvent, removeAllListeners } = createAppEvents();
  const [earlier, city, shop] = [vi.fn(), vi.fn(), vi.fn()];
  addEventListener('AppEvent.selectCity', earlier);
  addEventListener('AppEvent.selectCity', city);
  addEventListener('AppEvent.selectShop', shop);

  emitEvent('AppEvent.selectCity', 'kiev');
  removeAllListeners('AppEvent.selectCity');
  emitEvent('AppEvent.selectCity', 'lvov');
  emitEvent('AppEvent.selectShop', 3);
  removeAllListeners();
  emitEvent('AppEvent.selectShop', 4);

  expect(earlier).not.toHaveBeenCalled();
  expect(city.mock.calls).toEqual([['kiev']]);
  expect(shop.mock.calls).toEqual([[3]]);
});
