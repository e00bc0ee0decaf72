import { View } from 'react-native';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNotificationContext } from '../../notification/notification.provider';
import { EmptyList } from './empty-list';
import { bell } from './lists.drawings';
import { ListItemComponent } from './notification-item';
import { useAnalyticLogViewScreenTab } from './use-analytic-log-view-screen-tab';
import { useRowsInReach } from './use-rows-in-reach';

/** The customer's notifications. A tap marks a notification as read and opens its link. */
export function NotificationList() {
  const { i18n } = useLocalesContext();
  const notificationsList = useNotificationContext((store) => store.notificationsList);
  const hasFailed = useNotificationContext((store) => store.haveNotificationsFailed);
  const getUserNotifications = useNotificationContext((store) => store.getUserNotifications);
  const { list, count } = useRowsInReach(notificationsList.length);
  useAnalyticLogViewScreenTab('notificationList');

  if (notificationsList.length === 0) {
    if (!hasFailed) return <EmptyNotificationBlock />;
    // Не вдалося отримати сповіщення
    return <LoadFailedBlock error={{ message: i18n._('8RuKE+') }} onRetry={getUserNotifications} />;
  }
  return (
    <View ref={list}>
      {notificationsList.slice(0, count).map((id) => (
        <ListItemComponent key={id} id={id} />
      ))}
    </View>
  );
}

function EmptyNotificationBlock() {
  const { i18n } = useLocalesContext();
  return (
    <EmptyList
      picture={{ drawing: bell }}
      title={i18n._('I1xdZG') /* Немає сповіщень */}
      text={i18n._('OKC30R') /* Але багато новинок в каталозі */}
      withShopping
    />
  );
}
