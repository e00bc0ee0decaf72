import { useState, type Context, type PropsWithChildren } from 'react';
import type { StoreApi } from 'zustand';
import { useAppOperations, type AppContext } from './app.provider';

/** The provider of a store that is made with the application context alone. Each one mounted has a store of its own. */
export function createStoreProvider<Value>(
  context: Context<StoreApi<Value> | null>,
  createStore: (app: AppContext) => StoreApi<Value>,
) {
  return function StoreProvider({ children }: PropsWithChildren) {
    const app = useAppOperations();
    const [store] = useState(() => createStore(app));
    return <context.Provider value={store}>{children}</context.Provider>;
  };
}
