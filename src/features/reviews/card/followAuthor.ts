/*
 * Turns a press on follow into a request to the users service plus analytics, with the direction
 * taken from the store and the card's isFollowed. A card without an author does nothing, and a
 * viewer without an id only gets the sign-up prompt.
 */
import { askToSignUp } from '@/components/askToSignUp';
import { users } from '@/services/users';
import { selectIsFollowing } from '@/state/follows/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions, entities } from '@/tracking/vocabulary';

import type { CardContext } from '../public/cardContext';
import type { CardReview } from './cardReview';

/** Follows or unfollows the author of a card, depending on the current state. */
export const followAuthor =
  ({ _id, type, user, isFollowed }: CardReview, { screen, feedType, index }: CardContext): AppThunk =>
  (dispatch, getState) => {
    const viewerID = selectViewerId(getState());
    if (!user) return;
    if (!viewerID) {
      dispatch(askToSignUp({ screen, engagement_action: engagementActions.followUser }));
      return;
    }
    const { _id: userID, username } = user;
    // Read once before the request goes out, so that the request, the event name and the marketing
    // check all describe the state the viewer pressed on.
    const isFollowing = selectIsFollowing(getState(), { _id: userID, isFollowed });
    void dispatch(users.follow({ userID, viewerID, isFollowing }));
    void sendEvent({
      event: isFollowing ? EVENT_NAMES.user.unfollowUser : EVENT_NAMES.user.followUser,
      data: {
        screen_name: screen,
        user_id: userID,
        username,
        entity_type: type === 'general' ? entities.post : entities.review,
        entity_id: _id,
        feed_type: feedType,
        list_index: index,
      },
    });
    // An unfollow goes to sendEvent alone.
    if (!isFollowing) trackMoE(MARKETING_EVENT_NAMES.moEngage.follow.user, { id: userID, username });
  };
