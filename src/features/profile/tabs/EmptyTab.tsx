import { useAppNavigation } from '@/navigation/useAppNavigation';
import { trackCreate } from '@/services/post/events';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { EmptyTabCTA } from '../public/EmptyTabCTA';
import type { Section } from './ProfileTabs';

/** Shown in a tab without posts. The owner of the profile gets a button that begins one. */
export function EmptyTab({ tab, userId }: { tab: Section; userId: string }) {
  const navigation = useAppNavigation();
  const create = {
    reviews: () => {
      navigation.navigate('PostStack', { screen: 'CreatePost' });
      trackCreate(EVENT_NAMES.review.initiateCreateReview);
    },
    posts: () => {
      navigation.navigate('GeneralPostStack', { screen: 'GeneralPostFormModal' });
      trackCreate(EVENT_NAMES.generalPost.initiateCreatePost);
    },
  };
  return <EmptyTabCTA navigate={create[tab]} tab={tab} userId={userId} />;
}
