import { askPhone, tellPhone } from '../page/phone-records';
import { createSignal } from '../signal';
import type { Links } from './links.types';

const arriving = createSignal<string>();
export const openLink = arriving.send;

const isWebPage = (address: string) => /^https?:/i.test(address);

export const links: Links = {
  getLaunchLink: async () => new URLSearchParams(location.search).get('link'),
  subscribe: arriving.subscribe,
  canOpen: (address) => askPhone('openAddress', URL.canParse(address)),
  async open(address) {
    if (!(await askPhone('openAddress', URL.canParse(address)))) throw new Error('No app opens this address');
    tellPhone('openAddress', 'open', address);
    if (isWebPage(address)) window.open(address, '_blank', 'noopener');
  },
  openAppSettings: async () => tellPhone('openAddress', 'openAppSettings'),
};
