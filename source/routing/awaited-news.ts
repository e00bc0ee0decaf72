import { unknownToError } from '../core/errors/errors';
import { logger } from '../core/errors/logger';
import { keepWaitingLink, type OutsideLink } from '../core/lifecycle/outside-links';
import { getLinkTarget } from './links/link-target';

type News = {
  /** Gives false if a gate stood in the way. */
  open: () => Promise<boolean>;
  /** By which the next run of the app can open them. */
  link?: OutsideLink;
};

/** News that the customer must not miss: while a gate stands in the place of the screens, the newest wait for its end. */
export function createAwaitedNews(hasScreens: () => boolean) {
  let awaited: News | null = null;
  let underway: News | null = null;
  /** The news of a payment, for as long as the customer has them before him. */
  let payment: News | null = null;

  async function openAwaited() {
    const news = awaited;
    if (!hasScreens() || !news || news === underway) return;
    underway = news;
    const isDone = await news.open().catch((error) => {
      logger.warn(unknownToError(error).setScope('openAwaited [awaited-news]'));
      return true;
    });
    if (underway === news) underway = null;
    if (!isDone || awaited !== news) return;
    awaited = null;
    keepWaitingLink(null);
    if (news.link && getLinkTarget(news.link.link)?.name === 'paySuccess') payment = news;
  }

  function open(news: News) {
    awaited = news;
    keepWaitingLink(news.link ?? null);
    void openAwaited();
  }

  return {
    /** At once, or as soon as no gate stands in the way. */
    open,
    /** A gate has taken the place of the screens, or they have come back. */
    handleGate() {
      // Whoever returns from paying has his version checked, and its gate comes before he could read a word.
      if (!hasScreens() && !awaited && payment) open(payment);
      payment = null;
      void openAwaited();
    },
    /** The customer has read them: no gate brings them back. */
    forgetPayment() {
      payment = null;
    },
  };
}
