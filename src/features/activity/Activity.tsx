import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { notifications } from '@/services/notifications';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { AppThunk, RootState } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { screens } from '@/tracking/vocabulary';

import { ActivityList } from './ActivityList';
import { NoActivity } from './NoActivity';
import { useActivityVisits } from './useActivityVisits';

type Content = 'visitor' | 'list' | 'fetchingProfile' | 'fetchingActivity' | 'error' | 'nothing';

function selectContent(state: RootState): Content {
  const { viewer } = state.users;
  const { items, isLoading, error } = state.notifications.index;
  if (!selectViewerId(state)) {
    // Without an id, this may still be a member whose record is loading, or has failed to load.
    if (viewer.error) return 'error';
    return viewer.fetched && !viewer.isLoading ? 'visitor' : 'fetchingProfile';
  }
  if (items.length > 0) return 'list';
  if (isLoading) return 'fetchingActivity';
  if (viewer.isLoading) return 'fetchingProfile';
  return error ? 'error' : 'nothing';
}

/**
 * Fetches the notifications again, or first the viewer's record if that is missing. A record that is there must not be
 * replaced: it still has the time of the last visit, and everything since then is marked as new. On the server, the
 * last visit is already this one.
 */
const retry = (): AppThunk => (dispatch, getState) =>
  dispatch(selectViewerId(getState()) ? notifications.fetchNotifications() : users.retryFetchViewer());

/** The list of notifications: what others did that concerns the viewer. */
export function Activity({ navigation }: Pick<ScreenProps<'Activity'>, 'navigation'>) {
  const { t } = useTranslation('activity');
  const areNotificationsOn = useActivityVisits();
  const content = useAppSelector(selectContent);
  const dispatch = useAppDispatch();

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        canGoBack
        navigation={navigation}
        previousScreen={screens.feed}
        screen={screens.activity}
        title={t('header')}
      />
      {content === 'list' ? (
        <ActivityList />
      ) : content === 'fetchingProfile' || content === 'fetchingActivity' ? (
        <View style={styles.waiting}>
          <FetchingData text={t(content)} />
        </View>
      ) : (
        areNotificationsOn !== undefined && <NoActivity areNotificationsOn={areNotificationsOn} />
      )}
      {content === 'error' && <Retry retry={() => void dispatch(retry())} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  // Keeps the spinner a little above the middle.
  waiting: { flex: 1, justifyContent: 'center', paddingBottom: 96 },
});
