import { config } from '@/app/config';
import { readItem, setItem, STORAGE_KEYS } from '@/app/storage';
import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES } from '@/navigation/routes';
import type { ScreenParams } from '@/navigation/screenParams';
import { marketing } from '@/platform/marketing';
import { newMembers } from '@/services/auth/newMembers';
import { createUserFollowHashtags } from '@/services/hashtags';
import { resumeUnsent } from '@/services/resumeUnsent';
import { services } from '@/services/services';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { quietly } from '@/tracking/quietly';

import { getSectionKeyAndSearchTermFromSelectedInterests } from './interests';

/** Followed by members who choose no hashtag, so that their feed is not empty. */
const defaultTag = 'reviewwithaview';

/** `exploreInterests` are the same interests as `selectedInterests`, with what "Explore" can show for each of them. */
interface Answers extends Pick<
  Required<NonNullable<ScreenParams['OnboardingTags']>>,
  'selectedInterests' | 'exploreInterests'
> {
  /** The chosen hashtags. */
  selection: string[];
}

/** Follows the chosen hashtags and opens "Explore" where it fits the member best. */
export const finishOnboarding =
  ({ selection, selectedInterests, exploreInterests }: Answers): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const hashtags = selection.length > 0 ? selection : [defaultTag];
    void sendEvent({
      event: EVENT_NAMES.onboarding.submitHashtags,
      data: { screen_name: ROUTE_NAMES.ONBOARDING_HASHTAGS, hashtag_count: hashtags.length, hashtags },
    });
    const attributes = config.userAttributes.MoEngage;
    quietly(() => marketing.setUserAttribute(attributes.interests, selectedInterests));
    quietly(() => marketing.setUserAttribute(attributes.interestHashtags, hashtags));

    newMembers.forget(readItem(STORAGE_KEYS.username));
    await createUserFollowHashtags({ tags: hashtags });
    await setItem(STORAGE_KEYS.newFollowingHashtag, true);
    void dispatch(services.reviews.fetchFeedTabReviews({ feedType: config.feedTypes.following, isFetchInitial: true }));

    const params = getSectionKeyAndSearchTermFromSelectedInterests(exploreInterests);
    NavigationService.reset({
      name: 'Main',
      params: { screen: 'ExploreTab', params: { screen: 'Explore', params } },
    });
    // Not earlier, since a reminder of an unsent post would have interrupted the onboarding.
    dispatch(resumeUnsent());
  };
