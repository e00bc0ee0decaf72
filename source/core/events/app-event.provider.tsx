import { createContext, useState, type PropsWithChildren } from 'react';
import { useRequiredContext } from '../stores/store';

type Listener = (value: unknown) => void;

/** Passes a value from a screen back to the screen that opened it. Each event name has one listener: the latest. */
export function createAppEvents() {
  const listeners = new Map<string, Listener>();
  return {
    addEventListener<Value>(name: string, listener: (value: Value) => void) {
      listeners.set(name, listener as Listener);
    },
    emitEvent(name: string, value: unknown) {
      listeners.get(name)?.(value);
    },
    removeAllListeners(name?: string) {
      if (name === undefined) listeners.clear();
      else listeners.delete(name);
    },
  };
}

export const appEventContext = createContext<ReturnType<typeof createAppEvents> | null>(null);
appEventContext.displayName = 'appEventContext';

export function AppEventProvider({ children }: PropsWithChildren) {
  const [events] = useState(createAppEvents);
  return <appEventContext.Provider value={events}>{children}</appEventContext.Provider>;
}

export const useAppEvent = () => useRequiredContext(appEventContext);
