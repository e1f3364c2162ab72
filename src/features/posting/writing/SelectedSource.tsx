import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { OutgoingPost } from '@/services/post/outgoingPost';
import { selectFullRestaurant } from '@/services/post/rules';
import { subjectOf } from '@/services/post/subject';
import { useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { categories, entities, events, screens } from '@/tracking/vocabulary';

import { ChoiceField } from './ChoiceField';

interface Props {
  post: OutgoingPost;
  isEdit: boolean;
}

const { STEP_1_SELECT_SOURCE } = ROUTE_NAMES;

/** The restaurant of a dish, or the brand of a product. */
export function SelectedSource({ post, isEdit }: Props) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const { restaurant, brand } = subjectOf(post);
  const fullRestaurant = useAppSelector((state) => selectFullRestaurant(state, restaurant));
  const isDish = post.type === 'dish';
  const chosen = fullRestaurant ? { name: fullRestaurant.name, details: fullRestaurant.formatted_address } : brand;

  // `choose` and `change` open the same screen, but send different events.
  const choose = () => {
    NavigationService.navigate({ name: STEP_1_SELECT_SOURCE });
    const button = events.navigation.buttonPressed({ screen: screens.postSource });
    const data = { type: isDish ? entities.restaurant : entities.brand };
    void sendEvent({ event: `${screens.postHub}_${categories.navigation}_${button}`, data });
  };
  const change = () => {
    const { restaurant: ofRestaurant, brand: ofBrand } = EVENT_NAMES;
    void sendEvent({ event: isDish ? ofRestaurant.tapChangeReviewRestaurant : ofBrand.tapChangeReviewBrand });
    navigation.push(STEP_1_SELECT_SOURCE);
  };

  if (isEdit && !chosen?.name) return null;
  return (
    <ChoiceField
      chosen={chosen}
      heading={t(isDish ? 'app.restaurant' : 'app.brand')}
      invitation={t(isDish ? 'post.selectSource.selectARestaurant' : 'post.selectSource.selectABrand')}
      lines={1}
      onChange={isEdit ? undefined : change}
      onChoose={choose}
    />
  );
}
