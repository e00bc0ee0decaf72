import { askPhone, tellPhone } from '../page/phone-records';
import type { Clipboard } from './clipboard.types';

let copied = '';

export async function copyInBrowser(text: string) {
  copied = text;
  // A browser rejects this if the page has no focus; a phone would not.
  await navigator.clipboard?.writeText(text).catch(() => {});
}

export const clipboard: Clipboard = {
  // Returns the text that the app copied last, not the content of the browser's clipboard: the browser would ask the
  // customer for permission to read that.
  read: () => askPhone('clipboard', copied),
  async write(text) {
    const kept = await askPhone('clipboard', text);
    tellPhone('clipboard', 'write', text);
    await copyInBrowser(kept);
  },
};
