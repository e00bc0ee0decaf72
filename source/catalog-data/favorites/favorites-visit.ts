import { AbortError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { createKeyedQueue, createQueue } from '../../core/stores/queue';
import { waitAtMost } from '../../core/timeouts';
import type { Favorites } from './favorites.model';
import type { Wish } from './favorites.schema';

type Work = () => Promise<Favorites>;
type Read = (isUntouched: (id: number) => boolean) => Promise<Favorites>;
/** Takes from the answer the products for which it is the newest word. */
type Hold = (answer: Favorites, isNewest: (id: number) => boolean) => Favorites;

const UNDER_WAY = Infinity;
/** How long a heart, and a load, may take before it counts as hanging. */
const CHANGE_TIMEOUT = 1000;
const LOAD_TIMEOUT = 10_000;

/**
 * Puts in order what one guest or customer does with his favourites, from his coming to his leaving. Every answer is
 * the whole list, but answers cross on their way: so it notes, by a clock that counts events, what happened when.
 */
export function createVisit(hold: Hold) {
  const inTurn = createKeyedQueue<number>();
  /** When the last change of a product ended. */
  const changedAt = new Map<number, number>();
  let clock = 0;
  let lastLoad: { at: number; read?: Read } = { at: 0 };
  let lastChangeAt = 0;
  let allChanges = Promise.resolve();
  let isOver = false;
  let loading: { answer: Promise<Favorites>; startedAt: number } | undefined;

  const isUntouchedSince = (moment: number, id: number) => (changedAt.get(id) ?? 0) < moment;

  async function readNewest(read: Read): Promise<Favorites> {
    const askedAt = ++clock;
    const isUntouched = (id: number) => isUntouchedSince(askedAt, id);
    const answer = await read(isUntouched);
    if (isOver) throw new AbortError('The session has changed');
    if (lastChangeAt > askedAt) return readNewest(read);
    // It hung so long that a later one has overtaken it.
    if (lastLoad.at > askedAt) return hold(answer, () => false);
    lastLoad = { at: ++clock, read };
    return hold(answer, isUntouched);
  }

  /** Joins the load under way, if there is one that does not hang. */
  function load(read: Read) {
    if (loading && Date.now() - loading.startedAt < LOAD_TIMEOUT) return loading.answer;
    const answer = readNewest(read)
      .catch((error: unknown) => {
        throw isOver ? new AbortError('The session has changed') : error;
      })
      .finally(() => {
        if (loading?.answer === answer) loading = undefined;
      });
    loading = { answer, startedAt: Date.now() };
    return answer;
  }

  async function applyChange(ids: number[], work: Work) {
    const askedAt = ++clock;
    for (const id of ids) changedAt.set(id, UNDER_WAY);
    try {
      const answer = await work();
      if (isOver) return answer;
      return hold(answer, (id) => ids.includes(id) || (lastLoad.at < askedAt && isUntouchedSince(askedAt, id)));
    } finally {
      lastChangeAt = ++clock;
      for (const id of ids) changedAt.set(id, lastChangeAt);
      // A load has passed these products over, and neither a failure nor a removal says what it would have.
      if (lastLoad.read && lastLoad.at > askedAt && !isOver) load(lastLoad.read).catch(logger.warn);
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
    waitForChanges: () => waitAtMost(CHANGE_TIMEOUT, allChanges),

    load,

    /** His merges run one after another, so that the guest's list is sent once. */
    merge: createQueue(),

    /** From now on his answers belong to nobody. */
    end() {
      isOver = true;
    },
  };
}
