import { createContext, useEffect, useState, type PropsWithChildren } from 'react';
import type { StoreApi } from 'zustand';
import { useLocalesContext } from '../core/languages/locales.provider';
import { useAppOperations } from '../core/stores/app.provider';
import { createAccessor } from '../core/stores/store';
import { useToaster } from '../core/toaster/toaster.provider';
import { configurePushNotification, nameNotificationChannel, requestUserPermission } from './notification.models';
import {
  createNotificationStore,
  filterNotViewedNotificationsForCount,
  type NotificationContextValue,
} from './notification.store';

export const NotificationContext = createContext<StoreApi<NotificationContextValue> | null>(null);
NotificationContext.displayName = 'NotificationContext';
export const useNotificationContext = createAccessor(NotificationContext);

/** The number on the badge; 0 for a guest. */
export const useNotViewedNotificationsCount = () =>
  useNotificationContext(({ notifications, notificationsList }) =>
    filterNotViewedNotificationsForCount(notifications, notificationsList),
  );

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
