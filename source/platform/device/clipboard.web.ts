import { askPhone, tellPhone } from '../page/phone-records';
import type { Clipboard } from './clipboard.types';

let copied = '';

export const clipboard: Clipboard = {
  // The browser would ask for leave to read its own.
  read: () => askPhone('clipboard', copied),
  async write(text) {
    copied = await askPhone('clipboard', text);
    tellPhone('clipboard', 'write', text);
    // A browser refuses where the page has no focus; a phone would not.
    await navigator.clipboard?.writeText(text).catch(() => {});
  },
};
