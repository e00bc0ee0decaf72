import { links } from '../../platform/links/links';
import { getAsyncStorageData, removeAsyncStorageData, setAsyncStorageData } from '../storage/storage';

// The phone names the same launch link after a restart, and following it again would add a shared cart twice.
export const OPENED_LINK_KEY = 'openedLaunchLink';

let launchLink: Promise<string | null> | undefined;
let openedLink: string | null = null;
let isUnderway = false;

let settle = () => {};
/** Ends as soon as the screen of the launch link has opened, or when there was no such link. */
export const launchLinkSettled = new Promise<void>((resolve) => (settle = resolve));

async function readLaunchLink() {
  const [link, note] = await Promise.all([links.getLaunchLink(), getAsyncStorageData(OPENED_LINK_KEY)]);
  if (note !== null) void removeAsyncStorageData(OPENED_LINK_KEY);
  if (link === note) openedLink = link;
  return link;
}

/** Hands over the link that launched the app, unless it has been opened. `open` tells whether it did open it. */
export async function followLaunchLink(open: (link: string) => Promise<boolean>) {
  const link = await (launchLink ??= readLaunchLink());
  if (isUnderway) return;
  isUnderway = true;
  if (link && !openedLink && (await open(link))) openedLink = link;
  isUnderway = false;
  if (!link || openedLink) settle();
}

/** Tells the next start to pass over the link, if it has been opened. */
export async function noteOpenedLaunchLink() {
  if (openedLink) await setAsyncStorageData(OPENED_LINK_KEY, openedLink);
}
