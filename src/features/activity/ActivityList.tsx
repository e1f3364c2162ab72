/*
 * Shows the stored notifications as a scrolling list of cards, which `listedActivities` has put in
 * order and rid of repetitions. The time of the viewer's last visit splits the list, marks the new
 * cards and sets where a pull to refresh starts. Each card has an error boundary of its own.
 */
import { FlatList } from 'react-native';

import { ErrorBoundary } from '@/components/errors/ErrorBoundary';
import { PullToRefresh } from '@/components/PullToRefresh';
import { intersection } from '@/platform/intersection';
import { notifications as service } from '@/services/notifications';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectNotifications } from '@/state/notifications/selectors';
import { selectViewer } from '@/state/users/selectors';
import { impressionTypes } from '@/tracking/impressions';

import { listedActivities } from './listedActivities';
import { NotificationCard } from './NotificationCard';

/**
 * Stands outside the component, so that the list gets the same function on every render.
 */
const recheckImpressions = () => intersection.recheck(impressionTypes.notification);

/** New notifications, from after the last visit, come first and are marked. */
export function ActivityList() {
  const dispatch = useAppDispatch();
  const notifications = useAppSelector(selectNotifications);
  const isLoading = useAppSelector((state) => state.notifications.index.isLoading);
  const { checkedNotification } = useAppSelector(selectViewer);
  // NaN if there was no last visit. A comparison with NaN is false, so no card is marked as new,
  // and NaN is falsy, so `refresh` then asks without a date.
  const lastVisit = Date.parse(checkedNotification ?? '');

  const refresh = () => {
    // Asks for what came after the last visit, or if there was none, for the latest notifications of any date.
    if (!isLoading) void dispatch(service.fetchNotifications(lastVisit ? lastVisit + 1 : undefined));
  };

  return (
    <FlatList
      data={listedActivities(notifications, checkedNotification)}
      keyExtractor={({ _id }) => _id}
      onScroll={recheckImpressions}
      refreshControl={<PullToRefresh onRefresh={refresh} refreshing={isLoading} />}
      renderItem={({ item }) => (
        <ErrorBoundary source="NotificationCard">
          <NotificationCard isNew={Date.parse(item.createdAt) > lastVisit} notification={item} />
        </ErrorBoundary>
      )}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
    />
  );
}
