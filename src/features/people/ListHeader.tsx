/*
 * Shows a title with a back button that reports the tap and then leaves the screen. The event is
 * sent first but not awaited, so a slow request does not hold up the navigation.
 */
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

interface Props {
  title: string;
  /** The analytics names of the screen and of the one that opened it. */
  screen: string;
  /**
   * When absent, the event's destination is undefined; going back works regardless.
   */
  previousScreen?: string;
}

export function ListHeader({ title, screen, previousScreen }: Props) {
  const navigation = useAppNavigation();

  const goBack = () => {
    void sendEvent({
      event: EVENT_NAMES.navigation.tapBack,
      data: { source_screen: screen, destination_screen: previousScreen },
    });
    navigation.goBack();
  };

  return <Header leftComponent={<HeaderBack onPressHandler={goBack} />} title={title} />;
}
