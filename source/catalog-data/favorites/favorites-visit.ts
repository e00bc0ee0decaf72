import { AbortError } from '../../core/errors/errors';
import { createQueue } from '../../core/stores/queue';
import type { Favorites } from './favorites.model';

type Work = () => Promise<Favorites>;
type Holder = { hold: (favorites: Favorites) => Favorites; endLoading: () => void };

/** Puts in order what one guest or customer does with his favourites, from his coming to his leaving. */
export function createVisit({ hold, endLoading }: Holder) {
  const inTurn = createQueue();
  let isOver = false;
  let changesCount = 0;
  let loading: Promise<Favorites> | undefined;

  async function readNewest(read: Work): Promise<Favorites> {
    const changesBefore = changesCount;
    await inTurn(() => undefined);
    const favorites = isOver ? null : await read();
    if (isOver || !favorites) throw new AbortError('The session has changed');
    // A heart does not wait for a load, so the list may be older than the heart.
    return changesCount === changesBefore ? hold(favorites) : readNewest(read);
  }

  return {
    /** Changes run one after another, each on what the one before left. */
    change(work: Work) {
      changesCount++;
      return inTurn(async () => {
        const favorites = await work();
        return isOver ? favorites : hold(favorites);
      });
    },

    afterChanges: inTurn,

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
