import { Header } from '@/components/Header';
import { tapBack } from '@/navigation/leaving';
import { NavigationService } from '@/navigation/NavigationService';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import type { UserEntry } from '@/state/users/all';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { PopUpButton } from './actions/PopUpButton';
import { ProfileActions } from './actions/ProfileActions';

interface Props {
  /** Undefined while there is no member to show. */
  user?: UserEntry;
  previousScreen?: string;
}

/** The header of a profile, with the member's name and a menu or icons. */
export function AppBar({ user, previousScreen }: Props) {
  const navigation = useAppNavigation();
  const viewerId = useAppSelector(selectViewerId);
  const userId = user?._id;
  const isOwn = userId === viewerId;

  const goBack = () => {
    if (previousScreen !== 'ChooseIdentity') {
      // In this event, "user" means the viewer's own page, and "profile" that of somebody else.
      tapBack(navigation, { screen: isOwn ? 'user' : 'profile' });
      return;
    }
    // Members who have just chosen an identity go on to the feed, and not back to where they were asked.
    NavigationService.navigate({ name: 'Feed' });
    const data = { source_screen: screens.profile, destination_screen: 'Feed' };
    void sendEvent({ event: EVENT_NAMES.navigation.tapBack, data });
  };

  return (
    <Header
      canGoBack
      handleBack={goBack}
      rightComponent={isOwn ? <ProfileActions /> : userId && <PopUpButton user={{ ...user, _id: userId }} />}
      title={user?.username}
    />
  );
}
