import { isAnalyticsOperation, type Analytics } from './analytics.types';
import { tellPhone } from './phone-records';

export const analytics: Analytics = {
  async call(operation, ...given) {
    if (!isAnalyticsOperation(operation)) throw new Error(`Analytics has no operation "${operation}"`);
    tellPhone('analytics', operation, given.length > 1 ? given : given[0]);
  },
  getAppInstanceId: async () => 'browser',
};
