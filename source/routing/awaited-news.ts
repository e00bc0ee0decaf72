import { unknownToError } from '../core/errors/errors';
import { logger } from '../core/errors/logger';
import { keepWaitingLink, type OutsideLink } from '../core/lifecycle/outside-links';
import { getLinkTarget } from './links/link-target';

type News = {
  /** Opens the screen for the news. Resolves to false if a gate, such as the error screen, prevented this. */
  open: () => Promise<boolean>;
  /** With this link, the next run of the app can open the news. */
  link?: OutsideLink;
};

/**
 * Opens the screen for news that the customer must not miss, such as a new order or a link from outside the app. While
 * a gate, such as the error screen, replaces all screens, only the latest news waits, and its screen opens after the
 * gate.
 */
export function createAwaitedNews(hasScreens: () => boolean) {
  let awaited: News | null = null;
  let underway: News | null = null;
  /** The news that opened the thank-you screen for a payment, as long as that screen is in front. */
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
    /** Opens the news immediately, or as soon as no gate replaces the screens. */
    open,
    /** Call this when a gate, such as the error screen, has replaced all screens, and when the screens are back. */
    handleGate() {
      // When the customer returns from paying, the app checks its version. A gate for a new version may then replace
      // the thank-you screen before the customer has read it, so the thank-you screen opens again after the gate.
      if (!hasScreens() && !awaited && payment) open(payment);
      payment = null;
      void openAwaited();
    },
    /** Call this when the customer has read the news of a payment, so that it doesn't open again after a gate. */
    forgetPayment() {
      payment = null;
    },
  };
}
