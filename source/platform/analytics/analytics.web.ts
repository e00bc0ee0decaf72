import { tellPhone } from '../page/phone-records';
import { isAnalyticsOperation, type Analytics } from './analytics.types';

export const analytics: Analytics = {
  async call(operation, ...given) {
    if (!isAnalyticsOperation(operation)) throw new Error(`Analytics has no operation "${operation}"`);
    tellPhone('analytics', operation, given.length > 1 ? given : given[0]);
  },
  getAppInstanceId: async () => 'browser',
};
