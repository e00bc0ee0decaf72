import { useState, type Context, type PropsWithChildren } from 'react';
import type { StoreApi } from 'zustand';
import { useAppOperations, type AppContext } from './app.provider';

/** Creates the provider of a store that needs only the application context. Each mounted provider has its own store. */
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
