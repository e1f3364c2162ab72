import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

export interface WayBack {
  /** The analytics names of the screen and of the one that opened it. */
  screen: string;
  previousScreen?: string;
}

/** Goes back one screen, and tells analytics. */
export function useTapBack({ screen, previousScreen }: WayBack): () => void {
  const navigation = useAppNavigation();

  return () => {
    void sendEvent({
      event: EVENT_NAMES.navigation.tapBack,
      data: { source_screen: screen, destination_screen: previousScreen },
    });
    navigation.goBack();
  };
}
