/*
 * Renders one row for any kind of followed thing, choosing the content by `type` and wrapping it
 * in a common frame. Hashtags, collections, brands and restaurants go straight to their info
 * components, while a member also gets a follow button here. Follow state is read from the store
 * inside `Member`, so a row updates after a tap even though the memoised card's props are
 * unchanged.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FollowButton } from '@/components/FollowButton';
import { BrandInfo } from '@/features/entities/public/rowCard/BrandInfo';
import { CollectionInfo } from '@/features/entities/public/rowCard/CollectionInfo';
import { HashtagInfo } from '@/features/entities/public/rowCard/HashtagInfo';
import { RestaurantInfo } from '@/features/entities/public/rowCard/RestaurantInfo';
import { RowFrame } from '@/features/entities/public/rowCard/RowFrame';
import { UserInfo } from '@/features/entities/public/rowCard/UserInfo';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { selectIsFollowing } from '@/state/follows/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

import type { Followed, ListKind } from './listKinds';
import type { FollowUser } from './useFollowUser';

interface Props<Kind extends ListKind> {
  type: Kind;
  entity: Followed[Kind];
  /** The analytics name of the screen that shows the row. */
  screen: string;
  /** The position in the list. */
  index: number;
  /**
   * Should keep its identity between renders, since `memo` compares props shallowly and a new
   * function would render every row again.
   */
  followUser: FollowUser;
}

function Member({ entity: user, screen, index, followUser }: Props<'people'>) {
  const language = useAppSelector(selectDeviceLanguage);
  const isFollowing = useAppSelector((state) => selectIsFollowing(state, user));
  // The viewer's own row has no follow button.
  const isViewer = useAppSelector(selectViewerId) === user._id;
  return (
    <View style={styles.member}>
      <UserInfo index={index} screen={screen} user={user} />
      {!isViewer && (
        <FollowButton
          follow={() => void followUser(user, isFollowing, index)}
          isFollowing={isFollowing}
          language={language}
          width={96}
        />
      )}
    </View>
  );
}

/**
 * The mapped type ties each kind to the entity it displays, so `brands` cannot be given a
 * hashtag's renderer.
 */
const contents: { [Kind in ListKind]: (props: Props<Kind>) => ReactNode } = {
  // Rendered as an element because `Member` uses hooks. These entries are called as plain
  // functions, so a hook used directly in one would belong to `FollowingCard` and vary with
  // `type`.
  people: (props) => <Member {...props} />,
  hashtags: ({ entity, screen }) => <HashtagInfo hashtag={entity} screen={screen} />,
  collections: ({ entity, screen }) => <CollectionInfo collection={entity} screen={screen} showLikes={false} />,
  brands: ({ entity, screen }) => <BrandInfo brand={entity} impressionScreen={screen} screen={screen} />,
  restaurants: ({ entity, screen }) => <RestaurantInfo impressionScreen={screen} restaurant={entity} screen={screen} />,
};

/** A row of the lists of followers, and of everything that a member follows. */
export const FollowingCard = memo(function FollowingCard<Kind extends ListKind>(props: Props<Kind>) {
  // Being generic, `Kind` links the chosen function to the same `props`; with a plain union,
  // TypeScript could not match the two.
  return <RowFrame>{contents[props.type](props)}</RowFrame>;
});

const styles = StyleSheet.create({
  member: { flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
});
