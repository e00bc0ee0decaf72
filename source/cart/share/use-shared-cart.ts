import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import type { ScreenProps } from '../../routing/route.types';
import { useCartContext } from '../store/cart.provider';
import { useCartMarker } from './use-cart-marker';

type Basket = ScreenProps<'basket'>;

/** Adds the lines of a cart that somebody has shared by a link. `isAdding` is true while they are being added. */
export function useSharedCart(params: Basket['route']['params'], setParams: Basket['navigation']['setParams']) {
  const { i18n } = useLocalesContext();
  const warning = useToaster((toaster) => toaster.warning);
  const addShareProducts = useCartContext((store) => store.addShareProducts);
  const { setMarker } = useCartMarker();
  const [isAdding, setIsAdding] = useState(false);
  const taken = useRef<typeof params>(undefined);

  const take = useEffectEvent(async ({ productsForAdd, marker }: NonNullable<typeof params>) => {
    // Lines that stay in the route's parameters would be added again when the parameters next change.
    setParams({ productsForAdd: undefined, marker: undefined });
    if (marker !== undefined) void setMarker(marker);
    if (productsForAdd === undefined) return;
    setIsAdding(true);
    try {
      await addShareProducts({ productsForAdd });
    } catch (error) {
      logger.error(unknownToError(error).addScope('handleAddShareProducts [cart.screen]'));
      warning(i18n._('bsB4ef')); // Не вдалось оновити товари кошику, спробуйте сканувати QR код ще раз
    }
    setIsAdding(false);
  });

  useEffect(() => {
    const hasCart = params?.productsForAdd !== undefined || params?.marker !== undefined;
    // An effect may run twice before the route has changed.
    if (!hasCart || params === taken.current) return;
    taken.current = params;
    void take(params);
  }, [params]);

  return { isAdding };
}
