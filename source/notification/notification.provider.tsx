import { createContext, useEffect, useState, type PropsWithChildren } from 'react';
import type { StoreApi } from 'zustand';
import type { Language } from '../core/languages/locales.constants';
import { useLocalesContext } from '../core/languages/locales.provider';
import { useAppOperations, type AppContext } from '../core/stores/app.provider';
import { createAccessor, makeStore } from '../core/stores/store';
import { useToaster } from '../core/toaster/toaster.provider';
import {
  createNotificationList,
  filterNotViewedNotificationsForCount,
  type NotificationList,
} from './list/notifications';
import { configurePushNotification } from './pushes/incoming-pushes';
import { nameNotificationChannel, requestUserPermission } from './pushes/push-permission';
import { createPushToken, type PushToken } from './pushes/push-token';

type NotificationContextValue = NotificationList & PushToken;

export const NotificationContext = createContext<StoreApi<NotificationContextValue> | null>(null);
NotificationContext.displayName = 'NotificationContext';
export const useNotificationContext = createAccessor(NotificationContext);

/** The number of notifications that the customer has not seen; 0 for a guest. */
export const useNotViewedNotificationsCount = () =>
  useNotificationContext(({ notifications, notificationsList }) =>
    filterNotViewedNotificationsForCount(notifications, notificationsList),
  );

const createNotificationStore = (app: AppContext, language: Language) =>
  makeStore<NotificationContextValue, AppContext>(app, (store) => ({
    ...createNotificationList(store),
    ...createPushToken(store, language),
  }));

export function NotificationProvider({ children }: PropsWithChildren) {
  const app = useAppOperations();
  const { i18n, language } = useLocalesContext();
  const showToast = useToaster((toaster) => toaster.notification);
  const [store] = useState(() => createNotificationStore(app, language));
  const { getTechStore } = app;

  useEffect(() => {
    const { getUserNotifications, getNotificationData, setNotificationDelivered } = store.getState();
    void getUserNotifications();
    void getNotificationData();
    void nameNotificationChannel(i18n);
    void requestUserPermission();

    const markDelivered = (id: string) => {
      if (id && getTechStore('session')?.token) void setNotificationDelivered(id);
    };
    return configurePushNotification(markDelivered, i18n, showToast);
  }, [store, getTechStore, i18n, showToast]);

  return <NotificationContext.Provider value={store}>{children}</NotificationContext.Provider>;
}
