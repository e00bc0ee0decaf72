import type { Marketing } from './marketing.types';
import { tellPhone } from './phone-records';

export const marketing: Marketing = {
  setUserAttributes: async (customer) => tellPhone('marketing', 'setUserAttributes', customer),
  setAnonymousUserAttributes: async (attributes) => tellPhone('marketing', 'setAnonymousUserAttributes', attributes),
};
