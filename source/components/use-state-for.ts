import { useCallback, useState } from 'react';

/**
 * State that belongs to `owner`: when a list reuses the view for another one, it is `initial` again.
 * A view whose state was never changed pays nothing for being reused.
 */
export function useStateFor<Value>(owner: unknown, initial: Value) {
  const [held, setHeld] = useState<{ owner: unknown; value: Value } | null>(null);
  if (held && held.owner !== owner) setHeld(null);
  const set = useCallback((value: Value) => setHeld({ owner, value }), [owner]);
  return [held && held.owner === owner ? held.value : initial, set] as const;
}
