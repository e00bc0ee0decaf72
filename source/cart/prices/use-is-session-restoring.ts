import { useEffect, useState } from 'react';
import { useUserContext } from '../../account/store/user.provider';
import { useSession } from '../../core/stores/app.provider';

/** A customer who has to wait longer is better off without what his record would bring. */
const PATIENCE = 5000;

/** Whether a customer's record, with his club card, is still on its way. */
export function useIsSessionRestoring() {
  const session = useSession();
  const isAwaited = useUserContext(({ user, isUserLoadFailed }) => !user && !isUserLoadFailed);
  const customer = session?.token && isAwaited ? session.id : null;
  const [givenUp, setGivenUp] = useState<number | null>(null);

  useEffect(() => {
    if (customer === null) return;
    const timer = setTimeout(() => setGivenUp(customer), PATIENCE);
    return () => clearTimeout(timer);
  }, [customer]);

  return customer !== null && customer !== givenUp;
}
