import { pokedIds } from '@/features/profile/public/pokedIds';
import { useTexts } from '@/i18n/useTexts';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { trackOpening } from './trackOpening';
import { SettingsRow } from './SettingsRow';
import { SettingsSection } from './SettingsSection';

/** What the viewer applauded, and the businesses that they asked for more vegan choices. */
export function ActivitySection() {
  const navigation = useAppNavigation();
  const viewer = useAppSelector(selectViewer);
  const texts = useTexts().settings;

  const openLiked = () => {
    const { likedArticles = [], likedCollections = [] } = viewer;
    navigation.push('LikedItemsGrid', { likedArticles, likedCollections });
    void sendEvent({ event: EVENT_NAMES.settings.tapLiked });
  };
  const openPoked = () => {
    if (!viewer._id) return;
    const restaurants = pokedIds(viewer.voted, viewer.reviewPoked);
    const brands = pokedIds(viewer.pokedBrands, viewer.reviewPokedBrands);
    navigation.push('Poked', { poked: restaurants, restaurants, brands });
    trackOpening(screens.poked);
  };

  return (
    <SettingsSection title={texts.activity}>
      <SettingsRow hasChevron label={texts.liked} onPress={openLiked} />
      <SettingsRow hasChevron label={texts.poked} onPress={openPoked} />
    </SettingsSection>
  );
}
