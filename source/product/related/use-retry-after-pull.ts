import { use, useEffect, useEffectEvent } from 'react';
import { productPageContext } from '../page/product-page.provider';

/** A pull or another try renews the page: what could not be loaded is asked for again, and what has come stays. */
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
