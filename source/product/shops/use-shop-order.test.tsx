import { act, useEffect } from 'react';
import { createRoot } from 'test-renderer';
import { expect, it, vi } from 'vitest';
import { useShopOrder } from './use-shop-order';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

type Sheet = ReturnType<typeof useShopOrder>;

/** Opens a sheet that uses the hook. `read` returns the hook's latest result. */
async function openSheet(addToCart: () => Promise<boolean>) {
  const openCart = vi.fn();
  const closeSheet = vi.fn();
  const onDraw = vi.fn<(sheet: Sheet) => void>();
  function ShopsSheet() {
    const sheet = useShopOrder({ addToCart, closeSheet, openCart });
    useEffect(() => onDraw(sheet));
    return null;
  }
  await act(async () => createRoot().render(<ShopsSheet />));
  const read = () => onDraw.mock.lastCall![0];
  read().handleOpenChange(true);
  return { read, closeSheet, openCart };
}

it('opens the cart once the sheet with the shops has closed', async () => {
  const { read, closeSheet, openCart } = await openSheet(async () => true);
  await act(() => read().order(7));
  expect(closeSheet).toHaveBeenCalledOnce();
  expect(read().orderedFrom).toBe(7);
  expect(openCart).not.toHaveBeenCalled();
  await act(async () => read().handleClosed());
  expect(openCart).toHaveBeenCalledOnce();
  expect(read().orderedFrom).toBeNull();
});

it.each([
  ['is refused', async () => false],
  ['fails', () => Promise.reject(new Error('No room'))],
])('keeps the sheet with the shops open for another try if adding to the cart %s', async (_, addToCart) => {
  const add = vi.fn(addToCart);
  const { read, closeSheet } = await openSheet(add);
  await act(() => read().order(7));
  expect(read().orderedFrom).toBeNull();
  await act(() => read().order('online'));
  expect(add).toHaveBeenCalledTimes(2);
  expect(closeSheet).not.toHaveBeenCalled();
});

it('does not open the cart if the customer closes the sheet with the shops before the product is added', async () => {
  const { promise, resolve } = Promise.withResolvers<boolean>();
  const { read, openCart } = await openSheet(() => promise);
  await act(async () => void read().order(7));
  read().handleOpenChange(false);
  read().handleClosed();
  await act(async () => resolve(true));
  expect(read().orderedFrom).toBeNull();
  expect(openCart).not.toHaveBeenCalled();
});
