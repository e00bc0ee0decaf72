import { getAsyncStorageData, removeAsyncStorageData, setAsyncStorageData } from '../storage/storage';

// The link of a pressed notification waits until there are screens to open it in. Unlike the launch link, the phone
// tells of a press only once, so a link that still waits has to be carried over a restart.
export const WAITING_LINK_KEY = 'waitingPressedLink';

let waitingLink: string | null = null;
let linkUnderway: string | null = null;
let restored: Promise<void> | undefined;

async function restore() {
  const note = await getAsyncStorageData(WAITING_LINK_KEY);
  if (typeof note !== 'string') return;
  void removeAsyncStorageData(WAITING_LINK_KEY);
  waitingLink ??= note;
}

/** Of several presses the last one counts. */
export function holdPressedLink(link: string) {
  waitingLink = link;
}

/** Hands over the link that waits, if one does. `open` tells whether it did open it. */
export async function followPressedLink(open: (link: string) => Promise<boolean>) {
  await (restored ??= restore());
  const link = waitingLink;
  if (!link || link === linkUnderway) return;
  linkUnderway = link;
  const isOpened = await open(link);
  if (isOpened && waitingLink === link) waitingLink = null;
  if (linkUnderway === link) linkUnderway = null;
}

/** Hands the link that still waits to the next start. */
export async function noteWaitingPressedLink() {
  if (waitingLink) await setAsyncStorageData(WAITING_LINK_KEY, waitingLink);
}
