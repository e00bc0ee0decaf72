import { use, useEffect, useEffectEvent } from 'react';
import { productPageContext } from '../page/product-page.provider';

/**
 * Calls `reload` after pull-to-refresh or a tap on the sizes' retry button, but only if the last load has failed. Data
 * that has loaded stays.
 */
export function useRetryAfterPull(error: unknown, reload: () => Promise<void>) {
  const page = use(productPageContext);
  const retry = useEffectEvent(() => {
    if (error) void reload();
  });
  useEffect(
    () =>
      page?.subscribe(({ retries }, before) => {
        if (retries !== before.retries) retry();
      }),
    [page],
  );
}
