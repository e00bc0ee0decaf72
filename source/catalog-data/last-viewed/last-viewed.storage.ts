import { z } from 'zod';
import { createStoredList } from '../../core/storage/stored-list';

export const LAST_VIEWED_LOCAL_STORAGE_NAME = 'lastViewed';

const idSchema = z.union([z.number(), z.string().trim().min(1).transform(Number).pipe(z.number())]);

/** The ids of the products that were opened on this phone, newest first. */
export const withLastViewedIds = createStoredList(LAST_VIEWED_LOCAL_STORAGE_NAME, idSchema);
