import { keepRecords, tellPhone } from '../page/phone-records';
import type { Restart } from './restart.types';

export const restart: Restart = async () => {
  tellPhone('restart', 'restart');
  keepRecords();
  location.reload();
};
