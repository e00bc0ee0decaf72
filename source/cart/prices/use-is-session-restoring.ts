import { useEffect, useState } from 'react';
import { useUserContext } from '../../account-data/user.provider';
import { useSession } from '../../core/stores/app.provider';

/**
 * Milliseconds to wait for the customer's record. After that, going on without the record is better for the customer.
 */
const TIMEOUT = 5000;

/** Whether the record of a signed-in customer, which includes the club card, is still loading. */
export function useIsCustomerAwaited() {
  const session = useSession();
  const isAwaited = useUserContext(({ user, isUserLoadFailed }) => !user && !isUserLoadFailed);
  return Boolean(session?.token) && isAwaited;
}

/** Whether to wait for the customer's record: it is still loading, and `TIMEOUT` has not passed yet. */
export function useIsSessionRestoring() {
  const sessionId = useSession()?.id;
  const customer = useIsCustomerAwaited() ? sessionId : null;
  const [givenUp, setGivenUp] = useState<number | null>(null);

  useEffect(() => {
    if (typeof customer !== 'number') return;
    const timer = setTimeout(() => setGivenUp(customer), TIMEOUT);
    return () => clearTimeout(timer);
  }, [customer]);

  return typeof customer === 'number' && customer !== givenUp;
}
