import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Tag } from './tag.schema';

/** The tags by slug, because products and links refer to a tag by its slug. */
type Tags = { tags: Record<string, Tag>; tagsList: string[] };

export type TagsContext = Tags & { getTags: () => Promise<Tags> };
export type TagsStore = Store<TagsContext, AppContext>;

export const tagsContext = createContext<StoreApi<TagsContext> | null>(null);
tagsContext.displayName = 'tagsContext';
export const useTagsContext = createAccessor(tagsContext);

export const createTagsStore = (app: AppContext) =>
  makeStore<TagsContext, AppContext>(app, (store) => ({
    tags: {},
    tagsList: [],
    getTags: app.loadMethod(() => import('./getTags.method'), store),
  }));

export const TagsProvider = createStoreProvider(tagsContext, createTagsStore);
