import { useEffect, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { DEVICE_HEIGHT } from '../../components/theme/style.constants';
import { useRequiredContext } from '../../core/stores/store';
import { productPageContext } from '../page/product-page.provider';

/**
 * For a block above the similar products. If those have loaded first, the block would push them down while the customer
 * looks at them. In that case, the block waits until its position is below the screen, where nobody sees the products
 * move.
 */
export function useQuietEntrance(isReady: boolean) {
  const page = useRequiredContext(productPageContext);
  const place = useRef<ViewInstance>(null);
  const [isIn, setIsIn] = useState(false);
  if (isIn && !isReady) setIsIn(false);

  useEffect(() => {
    if (!isReady || isIn) return;
    const look = () => {
      const { content, offset, similarCount } = page.getState();
      if (similarCount === 0) return setIsIn(true);
      place.current?.measureLayout(content.current!, (_left, top, width) => {
        // In a browser, everything on a hidden screen may have a size of 0. `top` is then wrong.
        if (width > 0 && top > offset + DEVICE_HEIGHT) setIsIn(true);
      });
    };
    look();
    return page.subscribe(look);
  }, [page, isReady, isIn]);

  return { place, isIn };
}
