import { sayOnce } from '../build-settings/say-once';
import type { Marketing } from './marketing.types';

const stayOut = async () =>
  sayOnce('Contact attributes stay on the phone: the marketing SDK is not part of this build.');

export const marketing: Marketing = {
  setUserAttributes: stayOut,
  setAnonymousUserAttributes: stayOut,
};
