/*
 * Draws the author of a post and picks the one control that suits the viewer. A press on the
 * author records where it came from and opens their profile; following goes through the store, and
 * the menu is opened by the parent, which owns the modal.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { GoToStoreButton } from '@/components/GoToStoreButton';
import { MoreIcon } from '@/components/icons/MoreIcon';
import { PageFollowButton } from '@/components/PageFollowButton';
import { navigateToUser } from '@/features/people/public/navigateToUser';
import { selectIsFollowing } from '@/state/follows/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectIsViewer } from '@/state/users/selectors';
import { entities } from '@/tracking/vocabulary';

import { cardEventData, useCardContext } from '../public/cardContext';
import { Author } from './Author';
import type { CardReview } from './cardReview';
import { followAuthor } from './followAuthor';

/**
 * The header only asks for the menu; it keeps no state about whether it is open.
 */
interface Props {
  review: CardReview;
  /** Opens the author's menu for their own post. */
  openMenu: () => void;
}

/** The author, with a button to follow them, to visit their store, or to open the menu of the viewer's own post. */
export function ReviewCardHeader({ review, openMenu }: Props) {
  const { _id, type, user, country, isFollowed } = review;
  const dispatch = useAppDispatch();
  const cardContext = useCardContext();
  // An undefined author must not match a visitor who has no id either, or the post would offer its
  // owner's menu.
  const isOwn = useAppSelector((state) => selectIsViewer(state, user?._id));
  // Hooks cannot be skipped, so a post without an author passes an empty id; the result is then
  // unused, as no follow button is drawn. `isFollowed` from the record goes along for the selector
  // to consider.
  const isFollowing = useAppSelector((state) => selectIsFollowing(state, { _id: user?._id ?? '', isFollowed }));

  const openAuthor = () => {
    const { screen } = cardContext;
    // The card's own event data is spread last, so it wins wherever a key occurs twice.
    const data = {
      screen_name: screen,
      user_id: user?._id,
      username: user?.username,
      entityType: type === 'general' ? entities.post : entities.review,
      entityId: _id,
      ...cardEventData(cardContext),
    };
    void navigateToUser({ user, screen, data });
  };

  // At most one control appears: the store button for another member's listing, the follow button
  // for their other posts, the menu for the viewer's own. The country is handed on only for
  // products and listings.
  return (
    <View style={styles.row}>
      <Author country={type === 'product' || type === 'sales' ? country : undefined} onPress={openAuthor} user={user} />
      {user && !isOwn && type === 'sales' && <GoToStoreButton username={user.username} />}
      {user && !isOwn && type !== 'sales' && (
        <PageFollowButton follow={() => dispatch(followAuthor(review, cardContext))} isFollowing={isFollowing} />
      )}
      {isOwn && (
        <Pressable accessibilityLabel="edit icon" accessibilityRole="button" onPress={openMenu} style={styles.options}>
          <MoreIcon color={COLORS.black} height={24} width={24} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 4 },
  options: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
