import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { BackHeader } from '@/components/BackHeader';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/state/hooks';
import type { UserRecord } from '@/state/records/user';
import { selectViewerId } from '@/state/users/selectors';
import { screens } from '@/tracking/vocabulary';

import { ArrowDown } from './ArrowDown';
import { EmptyList } from './EmptyList';
import { FollowList } from './FollowList';
import { getFollowers, USER_FETCH_LIMIT } from './followLists';
import { TYPE_PEOPLE } from './listKinds';
import { useFollowUser } from './useFollowUser';
import { usePages } from './usePages';

function FollowersOf({ userID }: { userID: string }) {
  const { t } = useTranslation('followers');
  const isViewer = useAppSelector(selectViewerId) === userID;
  const followUser = useFollowUser(screens.followers);
  const pages = usePages<UserRecord>((received) => getFollowers(userID, received.pages * USER_FETCH_LIMIT));

  const empty = (
    <EmptyList
      picture="no_followers_user"
      pictureSize={{ width: 315, height: 235 }}
      text={t(isViewer ? 'viewerNoFollowers' : 'userNoFollowers')}
      title={t(isViewer ? 'viewerNoFollowersTitle' : 'userNoFollowersTitle')}
    >
      <ArrowDown />
    </EmptyList>
  );
  return (
    <FollowList empty={empty} followUser={followUser} pages={pages} screen={screens.followers} type={TYPE_PEOPLE} />
  );
}

/** The members who follow a member. */
export function Followers({ route }: Pick<ScreenProps<'Followers'>, 'route'>) {
  const { t } = useTranslation('followers');
  const { userID = '', screen } = route.params ?? {};
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <BackHeader previousScreen={screen} screen={screens.followers} title={t('header')} />
      <FollowersOf key={userID} userID={userID} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
