import { askPhone, tellPhone } from '../page/phone-records';
import type { Share } from './share.types';

export const share: Share = (content) => {
  tellPhone('share', 'share', content);
  return askPhone('share', true);
};
