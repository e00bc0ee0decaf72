import { AbortError } from '../../core/errors/errors';
import { createKeyedQueue } from '../../core/stores/queue';
import type { Favorites } from './favorites.model';
import type { Wish } from './favorites.schema';

type Work = () => Promise<Favorites>;
type Holder = {
  /** Takes from the answer the products for which it is the newest word. */
  hold: (answer: Favorites, isNewest: (id: number) => boolean) => Favorites;
  endLoading: () => void;
};

const UNDER_WAY = Infinity;
/** How long a heart may take before it counts as hanging. */
const PATIENCE = 1000;

/**
 * Puts in order what one guest or customer does with his favourites, from his coming to his leaving. Every answer is
 * the whole list, but answers cross on their way: so it notes, by a clock that counts events, what happened when.
 */
export function createVisit({ hold, endLoading }: Holder) {
  const inTurn = createKeyedQueue<number>();
  /** When the last change of a product ended. */
  const changedAt = new Map<number, number>();
  let clock = 0;
  let loadedAt = 0;
  let lastChangeAt = 0;
  let allChanges = Promise.resolve();
  let isOver = false;
  let loading: Promise<Favorites> | undefined;

  const isUntouchedSince = (moment: number, id: number) => (changedAt.get(id) ?? 0) < moment;

  async function readNewest(read: Work): Promise<Favorites> {
    const askedAt = ++clock;
    const answer = await read();
    if (isOver) throw new AbortError('The session has changed');
    if (lastChangeAt > askedAt) return readNewest(read);
    loadedAt = ++clock;
    return hold(answer, (id) => isUntouchedSince(askedAt, id));
  }

  async function applyChange(ids: number[], work: Work) {
    const askedAt = ++clock;
    for (const id of ids) changedAt.set(id, UNDER_WAY);
    try {
      const answer = await work();
      if (isOver) return answer;
      return hold(answer, (id) => ids.includes(id) || (loadedAt < askedAt && isUntouchedSince(askedAt, id)));
    } finally {
      lastChangeAt = ++clock;
      for (const id of ids) changedAt.set(id, lastChangeAt);
    }
  }

  return {
    /** Changes of one product run one after another, those of different products side by side. */
    change(wishes: Wish[], work: Work) {
      const ids = wishes.map(({ id }) => id);
      const result = inTurn(ids, () => applyChange(ids, work));
      allChanges = Promise.allSettled([allChanges, result]).then(() => {});
      return result;
    },

    /** Ends with the changes asked for so far, but does not wait for one that hangs. */
    waitForChanges: () => Promise.race([allChanges, new Promise((resolve) => setTimeout(resolve, PATIENCE))]),

    /** Joins the load under way, if there is one. */
    load: (read: Work) =>
      (loading ??= readNewest(read)
        .catch((error: unknown) => {
          if (isOver) throw new AbortError('The session has changed');
          endLoading();
          throw error;
        })
        .finally(() => (loading = undefined))),

    /** From now on his answers belong to nobody. */
    end() {
      isOver = true;
    },
  };
}
