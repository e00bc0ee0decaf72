import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { analyticLogViewScreen, createScreenNameForTab } from './analytic-log-view-screen';

/** Reports a view each time that the customer selects the tab or returns to its screen. */
export function useAnalyticLogViewScreenTab(tabName: string) {
  const { name, params } = useRoute();
  useFocusEffect(
    useCallback(
      () => void analyticLogViewScreen({ name, params }, createScreenNameForTab(name, tabName)),
      [name, params, tabName],
    ),
  );
}
