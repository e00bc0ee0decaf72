// For administrators who manage the popular queries. No screen of the customers' app mounts this provider.
import { createContext } from 'react';
import { z } from 'zod';
import type { StoreApi } from 'zustand';
import { normalizeData, pickRecords, sortByPosition } from '../../catalog-data/normalize-data';
import { unknownToError } from '../../core/errors/errors';
import type { Endpoint } from '../../core/requests/endpoint';
import { ADMINS_ROLES } from '../../core/session/session.schema';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import { API_URL_POPULAR_SEARCH_QUERIES as ROOT } from '../search.constants';
import { popularQueryManageSchema, type PopularQueryManage } from '../store/search.schema';

type PopularQueriesContext = {
  popularQueries: Record<string, PopularQueryManage>;
  /** Sorted by position. */
  popularQueriesList: number[];
  getPopularQueries: () => Promise<void>;
  createPopularQuery: (query: Omit<PopularQueryManage, 'id' | 'position'>) => Promise<void>;
  updatePopularQuery: (query: PopularQueryManage) => Promise<void>;
  deletePopularQuery: (id: number) => Promise<void>;
  updatePopularQueriesPositions: (ids: number[]) => Promise<void>;
};

export const popularQueriesContext = createContext<StoreApi<PopularQueriesContext> | null>(null);
popularQueriesContext.displayName = 'popularQueriesContext';
export const usePopularQueriesContext = createAccessor(popularQueriesContext);

export const createPopularQueriesStore = ({ api, getAccess, handleErrorWithMessages }: AppContext) =>
  makeStore<PopularQueriesContext, null>(null, ({ getState, setState }) => {
    async function asAdmin(name: string, operation: () => Promise<unknown>) {
      await getAccess(ADMINS_ROLES);
      try {
        await operation();
      } catch (error) {
        // Each reads: Не вдалося змінити популярні пошукові запити, перевірте дані та спробуйте ще раз
        handleErrorWithMessages(unknownToError(error).setScope(`PopularQueriesProvider [${name}]`), (i18n) => ({
          4001: i18n._('PtYd5G'),
          4002: i18n._('nQ9ffo'),
          4004: i18n._('jOPZ/g'),
          40001: i18n._('AvP6eT'),
          40002: i18n._('PVC8Bb'),
          40003: i18n._('3siv6z'),
          40004: i18n._('o7ZXeu'),
        }));
      }
    }
    const put = (endpoint: Endpoint, body: object) => api(endpoint, { method: 'PUT', body });
    const hold = (queries: PopularQueryManage[]) => {
      const [popularQueries, popularQueriesList] = normalizeData(queries);
      setState({ popularQueries, popularQueriesList });
    };

    return {
      popularQueries: {},
      popularQueriesList: [],
      getPopularQueries: () =>
        asAdmin('getPopularQueries', async () => {
          const { data } = await api(`${ROOT}manage/`, {}, z.array(popularQueryManageSchema));
          hold(sortByPosition(data));
        }),
      createPopularQuery: (body) => asAdmin('createPopularQuery', () => api(ROOT, { method: 'POST', body })),
      updatePopularQuery: (query) =>
        asAdmin('updatePopularQuery', () => put([`${ROOT}:popularQueryId/`, { popularQueryId: query.id }], query)),
      deletePopularQuery: (removeId) =>
        asAdmin('deletePopularQuery', async () => {
          await api([`${ROOT}:removeId/`, { removeId }], { method: 'DELETE' });
          const { popularQueries, popularQueriesList } = getState();
          hold(pickRecords(popularQueries, popularQueriesList).filter(({ id }) => id !== removeId));
        }),
      updatePopularQueriesPositions: (queriesPositions) =>
        asAdmin('updatePopularQueriesPositions', () => {
          setState({ popularQueriesList: queriesPositions });
          return put(`${ROOT}positions/`, { queriesPositions });
        }),
    };
  });

export const PopularQueriesProvider = createStoreProvider(popularQueriesContext, createPopularQueriesStore);
