import { useEffect, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { DEVICE_HEIGHT } from '../../components/theme/style.constants';
import { useRequiredContext } from '../../core/stores/store';
import { productPageContext } from '../page/product-page.provider';

/**
 * For what comes to stand above the similar goods. Where these were quicker, it would push them out from under the
 * customer's eyes, so it waits until its place lies below the screen.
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
        // A covered screen of the page has no size at all.
        if (width > 0 && top > offset + DEVICE_HEIGHT) setIsIn(true);
      });
    };
    look();
    return page.subscribe(look);
  }, [page, isReady, isIn]);

  return { place, isIn };
}
