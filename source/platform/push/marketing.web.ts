import { tellPhone } from '../page/phone-records';
import type { Marketing } from './marketing.types';

export const marketing: Marketing = {
  setUserAttributes: async (customer) => tellPhone('marketing', 'setUserAttributes', customer),
  setAnonymousUserAttributes: async (attributes) => tellPhone('marketing', 'setAnonymousUserAttributes', attributes),
};
