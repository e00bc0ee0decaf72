import { useEffect, useState } from 'react';
import { useUserContext } from '../../account-data/user.provider';
import { useSession } from '../../core/stores/app.provider';

/** A customer who has to wait longer is better off without what his record would bring. */
const TIMEOUT = 5000;

/** Whether a customer's record, with his club card, is still on its way. */
export function useIsCustomerAwaited() {
  const session = useSession();
  const isAwaited = useUserContext(({ user, isUserLoadFailed }) => !user && !isUserLoadFailed);
  return Boolean(session?.token) && isAwaited;
}

/** The same, but not for longer than a customer would wait. */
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
