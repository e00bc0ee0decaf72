import { unknownToError } from '../core/errors/errors';
import { logger } from '../core/errors/logger';
import { keepWaitingLink, type OutsideLink } from '../core/lifecycle/outside-links';
import { getLinkTarget } from './links/link-target';

type News = {
  /** Opens the screen for the news. Resolves to false if a gate, such as the error screen, prevented this. */
  open: () => Promise<boolean>;
  /** Stored until the screen has opened. If the phone ends the app before that, the next run can open this link. */
  link?: OutsideLink;
};

/**
 * Opens the screens for news. "News" is anything whose screen the customer must not miss, such as a new order or a link
 * from outside the app. While a gate, such as the error screen, replaces all screens, only the latest news waits, and
 * its screen opens once the gate is gone.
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
    /** Opens the screen for the news. While a gate is shown, the news waits until the gate is gone. */
    open,
    /** Call this when a gate, such as the error screen, has replaced all screens, and when the screens are back. */
    handleGate() {
      // When the customer returns from paying, the thank-you screen opens, and the app checks whether there is a new
      // version. If there is one, the gate that offers it may replace the thank-you screen before the customer has read
      // it. So the thank-you screen opens again after the gate.
      if (!hasScreens() && !awaited && payment) open(payment);
      payment = null;
      void openAwaited();
    },
    /** Call this when the customer has read a payment's thank-you screen, so that it doesn't reopen after a gate. */
    forgetPayment() {
      payment = null;
    },
  };
}
