/*
 * Shows what a member follows in five tabs, each with its own paged list. Members and hashtags are
 * fetched by the member's id and a skip count, whereas collections, brands and restaurants are
 * looked up by the ids that the route carries. `Following` reads the route, `FollowingTabs` holds
 * the open tab, and `useLists` keeps all five lists above the one `FollowList` on screen, so
 * switching tabs discards no loaded rows.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useStore } from 'react-redux';

import { COLORS } from '@/app/constants/colors';
import { BackHeader } from '@/components/BackHeader';
import { EmptyList } from '@/components/longList/EmptyList';
import { byIds, bySkip, type Pages } from '@/components/longList/pages';
import { usePages } from '@/components/longList/usePages';
import type { PictureName } from '@/components/Picture';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import type { ScreenParams } from '@/navigation/screenParams';
import { intersection } from '@/platform/intersection';
import { getFollowedHashtags } from '@/services/hashtags';
import { selectIsFollowing } from '@/state/follows/selectors';
import { useAppDispatch } from '@/state/hooks';
import type { UserRecord } from '@/state/records/user';
import type { RootState } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { impressionTypes } from '@/tracking/impressions';
import { screens } from '@/tracking/vocabulary';

import { FollowList } from './FollowList';
import {
  FOLLOWED_PAGE_SIZE,
  getFollowedBrands,
  getFollowedCollections,
  getFollowedRestaurants,
  getFollowing,
} from './followLists';
import { type Followed, type ListKind, listKinds, TYPE_PEOPLE } from './listKinds';
import { MainSections } from './public/MainSections';
import { useFollowUser } from './useFollowUser';

/**
 * The full `Record` makes a new kind of list a type error until it has a picture.
 */
const pictures: Record<ListKind, PictureName> = {
  people: 'no_followers_user',
  hashtags: 'no_hashtags',
  collections: 'no_following_collections',
  brands: 'no_brands',
  restaurants: 'no_restaurants',
};

/** Called while the list is scrolled, to count the rows that come into view. */
const recheckImpressions: Partial<Record<ListKind, () => void>> = {
  // Only brands and restaurants have an entry; for the other tabs the lookup gives undefined and
  // `onScroll` is left unset.
  brands: () => intersection.recheck(impressionTypes.brand),
  restaurants: () => intersection.recheck(impressionTypes.restaurant),
};

type Params = ScreenParams['Following'];

/**
 * The members whom a member follows. Those whom the viewer unfollows here stay on the screen, but leave the server's
 * list, so `skip` must not count them.
 */
function useFollowedMembers(userID: string): Pages<UserRecord> {
  // The store is read directly at the time of a fetch, so follow changes made since the last
  // render count, and they cause no render of this hook.
  const { getState } = useStore<RootState>();
  const dispatch = useAppDispatch();
  const isUnfollowed = ({ _id }: UserRecord) => !selectIsFollowing(getState(), { _id, isFollowed: true });
  // The callback refers to `list` itself. That is possible only because it runs after the
  // assignment; a fetch started synchronously inside `usePages` would fail on the uninitialised
  // constant.
  const list: Pages<UserRecord> = usePages(
    bySkip((skip) => {
      // Only the viewer's own list shrinks through unfollowing, so for anyone else the count is 0.
      // With a skip of 20 and 3 loaded members since unfollowed, the request uses 17; asking for
      // 20 would pass over three members.
      const unfollowedCount = selectViewerId(getState()) === userID ? list.rows.filter(isUnfollowed).length : 0;
      // A fetch from the start while rows are still loaded would otherwise go negative: skip 0
      // with 3 unfollowed is held at 0.
      return dispatch(getFollowing(userID, Math.max(0, skip - unfollowedCount)));
    }),
  );
  return list;
}

/** A list for each tab, which stays as it is while another tab is open. */
function useLists({
  userID = '',
  userFollowedCollections = [],
  userFollowedBrands = [],
  userFollowedRestaurants = [],
}: Params): { [Kind in ListKind]: Pages<Followed[Kind]> } {
  // These are hooks, so all five must run on every render in the same order and cannot be made to
  // depend on the open tab. Without a member id the hashtag list is empty and asks for nothing, as
  // `getFollowing` does for members.
  return {
    people: useFollowedMembers(userID),
    hashtags: usePages(bySkip(async (skip) => (userID ? getFollowedHashtags(userID, skip) : []))),
    collections: usePages(byIds(userFollowedCollections, FOLLOWED_PAGE_SIZE, getFollowedCollections)),
    brands: usePages(byIds(userFollowedBrands, FOLLOWED_PAGE_SIZE, getFollowedBrands)),
    restaurants: usePages(byIds(userFollowedRestaurants, FOLLOWED_PAGE_SIZE, getFollowedRestaurants)),
  };
}

function FollowingTabs(params: Params) {
  const { screen = screens.following, isUserViewer = false } = params;
  const { t } = useTranslation('profile');
  const [active, setActive] = useState<ListKind>(TYPE_PEOPLE);
  const lists = useLists(params);
  const followUser = useFollowUser(screens.following);

  // The `key` on `FollowList` mounts a fresh one for each tab, so the view's own state, such as
  // the scroll position, is not carried from one kind of row to another.
  return (
    <>
      <MainSections
        active={active}
        display={t('following', { returnObjects: true })}
        handleSection={setActive}
        isUserViewer={isUserViewer}
        screen="following"
        sections={listKinds}
      />
      <FollowList
        empty={
          <EmptyList
            picture={pictures[active]}
            text={t(`notFollowing.${active}`)}
            title={t(`notFollowingTitles.${active}`)}
          />
        }
        followUser={followUser}
        key={active}
        onScroll={recheckImpressions[active]}
        list={lists[active]}
        screen={screen}
        type={active}
      />
    </>
  );
}

/** The members, hashtags, lists, brands and restaurants that a member follows. */
export function Following({ route }: Pick<ScreenProps<'Following'>, 'route'>) {
  const { t } = useTranslation('followers');
  const params = route.params ?? {};
  // Keying the tabs by the member's id resets both the open tab and the lists when the route
  // changes to another member.
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <BackHeader previousScreen={params.screen} screen={screens.following} title={t('following')} />
      <FollowingTabs key={params.userID} {...params} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
