import '../source/core/requests/schema-config';
import { createContext, useEffect, type ReactNode } from 'react';
import { AppRegistry, type RootTag } from 'react-native';
import type { StoreApi } from 'zustand';
import { filterShema } from '../source/catalog-data/filter/filter.schema';
import { i18n } from '../source/core/languages/messages';
import { createSettingsStore, settingsContext, useSettingsSwitch } from '../source/core/settings/settings.provider';
import { appContext, createAppStore, useSession } from '../source/core/stores/app.provider';
import { createAccessor, makeStore } from '../source/core/stores/store';
import { createStoreProvider } from '../source/core/stores/store-provider';
import { median, time } from './support/stopwatch';

const app = createAppStore({ i18n, language: 'ua' }).store;

/**
 * Returns the time that the request function needs for a page of products, relative to the time for only parsing its
 * JSON. `fetch` is replaced and answers immediately, so that the network's time isn't included.
 */
export async function timeRequest(limit: number) {
  const text = await (await fetch(`/api/filters-service/?offset=0&limit=${limit}`)).text();
  const arrived = { status: 200, headers: new Headers({ 'content-type': 'application/json' }), text: async () => text };
  window.fetch = async () => arrived as Response;

  // The browser's clock is too coarse to time a single run.
  const timeMany = (work: () => unknown) =>
    median(() =>
      time(async () => {
        for (let run = 0; run < 50; run++) await work();
      }),
    );
  const request = () => app.getState().api(['/filters-service/', {}, { offset: 0, limit }], {}, filterShema);
  return (await timeMany(request)) / (await timeMany(() => JSON.parse(text)));
}

const settings = createSettingsStore(app.getState());
export const { setSession } = app.getState();
export const { getSettings } = settings.getState();

const SessionReader = () => useSession()?.id;
const SettingsReader = () => useSettingsSwitch('outlet');

function createOtherStore() {
  const context = createContext<StoreApi<{ count: number }> | null>(null);
  const useCount = createAccessor(context);
  const OtherReader = () => useCount(({ count }) => count);
  return { Provider: createStoreProvider(context, (app) => makeStore(app, () => ({ count: 0 }))), OtherReader };
}

/**
 * Draws `storeCount` stores, nested in each other, with `readerCount` readers each. The first two are the app's own:
 * the application context and the settings.
 */
export function drawTree(storeCount: number, readerCount: number) {
  const others = Array.from({ length: storeCount - 2 }, createOtherStore);
  const readers = [SessionReader, SettingsReader, ...others.map(({ OtherReader }) => OtherReader)].map((Reader) =>
    Array.from({ length: readerCount }, (_, index) => <Reader key={index} />),
  );
  return new Promise<void>((resolve) => {
    function Tree() {
      useEffect(() => resolve(), []);
      return (
        <appContext.Provider value={app}>
          <settingsContext.Provider value={settings}>
            {others.reduce<ReactNode>(
              (inner, { Provider }) => (
                <Provider>{inner}</Provider>
              ),
              readers,
            )}
          </settingsContext.Provider>
        </appContext.Provider>
      );
    }
    AppRegistry.registerComponent('tree', () => Tree);
    // On a phone, the root tag is a number. In a browser, it is an element.
    AppRegistry.runApplication('tree', {
      rootTag: document.body.appendChild(document.createElement('div')) as unknown as RootTag,
      initialProps: {},
    });
  });
}
