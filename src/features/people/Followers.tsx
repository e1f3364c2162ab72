/*
 * Shows the followers of the member named in the route, page by page, with a follow button handler
 * shared by all rows. `Followers` reads the route and draws the frame, while `FollowersOf` owns
 * the list and is keyed by the member's id. A different id therefore mounts a new `FollowersOf`
 * instead of adding to the previous member's rows.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { BackHeader } from '@/components/BackHeader';
import { EmptyList } from '@/components/longList/EmptyList';
import { bySkip } from '@/components/longList/pages';
import { usePages } from '@/components/longList/usePages';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';
import { screens } from '@/tracking/vocabulary';

import { ArrowDown } from './ArrowDown';
import { FollowList } from './FollowList';
import { getFollowers } from './followLists';
import { TYPE_PEOPLE } from './listKinds';
import { useFollowUser } from './useFollowUser';

function FollowersOf({ userID }: { userID: string }) {
  const { t } = useTranslation('followers');
  const isViewer = useAppSelector(selectViewerId) === userID;
  const dispatch = useAppDispatch();
  const followUser = useFollowUser(screens.followers);
  // Each page is a dispatched thunk, which throws when the request yields no rows; an empty page
  // is an ordinary result, not an error.
  const list = usePages(bySkip((skip) => dispatch(getFollowers(userID, skip))));

  // The wording depends on whose list it is, since the viewer is addressed differently from a
  // visitor to someone else's list. The size matches the picture's own coordinate system, so it is
  // drawn at a scale of 1.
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
  return <FollowList empty={empty} followUser={followUser} list={list} screen={screens.followers} type={TYPE_PEOPLE} />;
}

/** The members who follow a member. */
export function Followers({ route }: Pick<ScreenProps<'Followers'>, 'route'>) {
  const { t } = useTranslation('followers');
  // A route without parameters gives an empty id, for which `getFollowers` returns no rows and
  // sends no request.
  const { userID = '', screen } = route.params ?? {};
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <BackHeader previousScreen={screen} screen={screens.followers} title={t('header')} />
      <FollowersOf key={userID} userID={userID} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
