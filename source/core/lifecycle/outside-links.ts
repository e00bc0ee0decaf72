import { z } from 'zod';
import { links } from '../../platform/links/links';
import { unknownToError } from '../errors/errors';
import { logger } from '../errors/logger';
import { getAsyncStorageData, removeAsyncStorageData, setAsyncStorageData } from '../storage/storage';

const outsideLinkSchema = z.object({ link: z.string(), isPressed: z.boolean().optional() });

/** A link that the phone has handed to the app, or that of a notification which the customer has pressed. */
export type OutsideLink = z.infer<typeof outsideLinkSchema>;

// A restart leaves the last link with the phone, and following it again would add a shared cart twice.
export const HEARD_LINK_KEY = 'heardLink';
// Otherwise the phone tells of a link only once, and it may end the app before there are screens to open it in.
export const WAITING_LINK_KEY = 'waitingLink';

let heardLink: string | null = null;
let isWaitingLinkKnown = false;

/** Calls the listener with each link that the phone hands to the app, first with the one that has opened it. */
export function subscribeToLinks(listener: (link: OutsideLink) => void) {
  heardLink = null;
  const unsubscribe = links.subscribe((link) => {
    heardLink = link;
    listener({ link });
  });
  void hearFirstLink(listener);
  return unsubscribe;
}

async function hearFirstLink(listener: (link: OutsideLink) => void) {
  const [link, noted, waiting] = await Promise.all([
    links.getLaunchLink().catch((error) => {
      logger.warn(unknownToError(error).setScope('getLaunchLink [outside-links]'));
      return null;
    }),
    getAsyncStorageData(HEARD_LINK_KEY),
    getAsyncStorageData(WAITING_LINK_KEY),
  ]);
  if (noted !== null) void removeAsyncStorageData(HEARD_LINK_KEY);
  // A newer one has come meanwhile, and the phone may have named that.
  if (heardLink !== null) return;
  heardLink = link;
  if (link && link !== noted) return listener({ link });
  const kept = outsideLinkSchema.safeParse(waiting).data;
  if (kept && !isWaitingLinkKnown) listener(kept);
}

/** Keeps for the next run of the app what has not opened yet. */
export function keepWaitingLink(link: OutsideLink | null) {
  isWaitingLinkKnown = true;
  void (link ? setAsyncStorageData(WAITING_LINK_KEY, link) : removeAsyncStorageData(WAITING_LINK_KEY));
}

/** Tells the next start to pass over what the phone will name again. */
export async function noteHeardLink() {
  if (heardLink) await setAsyncStorageData(HEARD_LINK_KEY, heardLink);
}
