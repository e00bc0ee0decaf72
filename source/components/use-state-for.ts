import { useCallback, useState } from 'react';

/**
 * State that belongs to `owner`. When a list reuses the view for another owner, the state is `initial` again. If the
 * state was never changed, the reuse costs no extra redraw.
 */
export function useStateFor<Value>(owner: unknown, initial: Value) {
  const [held, setHeld] = useState<{ owner: unknown; value: Value } | null>(null);
  if (held && held.owner !== owner) setHeld(null);
  const set = useCallback((value: Value) => setHeld({ owner, value }), [owner]);
  return [held && held.owner === owner ? held.value : initial, set] as const;
}
