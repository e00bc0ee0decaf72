import { expo } from '../../../app.json';
import type { Device } from './device.types';

export const device: Device = {
  os: 'android',
  systemName: 'Android',
  systemVersion: '16',
  apiLevel: 36,
  model: 'Browser',
  appVersion: expo.version,
  buildNumber: '1',
};
