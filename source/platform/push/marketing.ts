import { sayOnce } from '../build-settings/say-once';
import type { Marketing } from './marketing.types';

// The service hands its SDK to its customers only; the calls go here once it is there.
const stayOut = async () =>
  sayOnce('Contact attributes stay on the phone: the marketing SDK is not part of this build.');

export const marketing: Marketing = {
  setUserAttributes: stayOut,
  setAnonymousUserAttributes: stayOut,
};
