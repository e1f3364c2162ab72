import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { screens } from '@/tracking/vocabulary';

import { ActivityList } from './ActivityList';
import { NoActivity } from './NoActivity';
import { useActivityVisits } from './useActivityVisits';

type Content = 'visitor' | 'list' | 'fetchingProfile' | 'fetchingActivity' | 'error' | 'nothing';

function selectContent(state: RootState): Content {
  const { viewer } = state.users;
  const { items, isLoading, error } = state.notifications.index;
  // During the start nobody knows yet whether this is a visitor.
  if (!selectViewerId(state)) return viewer.fetched ? 'visitor' : 'fetchingProfile';
  if (items.length > 0) return 'list';
  if (isLoading) return 'fetchingActivity';
  if (viewer.isLoading) return 'fetchingProfile';
  return error ? 'error' : 'nothing';
}

function Failure() {
  const { t } = useTranslation('activity');
  const dispatch = useAppDispatch();
  const retry = () => void dispatch(users.retryFetchViewer());
  return (
    <View style={styles.failure}>
      <CustomText>{t('error')}</CustomText>
      <Pressable accessibilityRole="button" onPress={retry} style={styles.retry}>
        <CustomText style={styles.retryText}>{t('retryButton')}</CustomText>
      </Pressable>
    </View>
  );
}

/** What others did that concerns the viewer. */
export function Activity({ navigation }: Pick<ScreenProps<'Activity'>, 'navigation'>) {
  const { t } = useTranslation('activity');
  const isPermitted = useActivityVisits();
  const content = useAppSelector(selectContent);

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
        isPermitted !== undefined && <NoActivity isPermitted={isPermitted} />
      )}
      {content === 'error' && <Failure />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  // Somewhat above the middle, where the eye looks for it.
  waiting: { flex: 1, justifyContent: 'center', paddingBottom: 96 },
  failure: { alignItems: 'center', paddingTop: 16, paddingBottom: 8 },
  retry: { minWidth: 88, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  retryText: { fontFamily: FONTS.Montserrat[600], color: COLORS.tangerine.p125 },
});
