import { capitalizeString } from '@/app/utils/text';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { OutgoingPost } from '@/services/post/outgoingPost';
import { subjectOf } from '@/services/post/subject';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { categories, events, screens } from '@/tracking/vocabulary';

import { ChoiceField } from './ChoiceField';

interface Props {
  post: OutgoingPost;
  isEdit: boolean;
}

const { STEP_2_SELECT_ITEM } = ROUTE_NAMES;

/** The dish or product that a review is about. */
export function SelectedItem({ post, isEdit }: Props) {
  const { type } = post;
  const { item, dish } = subjectOf(post);
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const isDish = type === 'dish';
  // Members write the names of dishes as they like, until somebody has verified them.
  const name = dish && !dish.isVerified ? capitalizeString(dish.name) : item?.name;

  // `choose` and `change` open the same screen, but send different events.
  const choose = () => {
    navigation.push(STEP_2_SELECT_ITEM);
    const button = events.navigation.buttonPressed({ screen: screens.postItem });
    void sendEvent({ event: `${screens.postHub}_${categories.navigation}_${button}`, data: { type } });
  };
  const change = () => {
    const { dish: ofDish, product: ofProduct } = EVENT_NAMES;
    void sendEvent({ event: isDish ? ofDish.tapChangeReviewDish : ofProduct.tapChangeReviewProduct });
    navigation.push(STEP_2_SELECT_ITEM);
  };

  // The reviewed dish or product may have been deleted.
  if (isEdit && !name) return null;
  return (
    <ChoiceField
      chosen={item && { name }}
      heading={t(isDish ? 'app.dish' : 'app.product')}
      invitation={t(isDish ? 'post.selectItem.selectADish' : 'post.selectItem.selectAProduct')}
      lines={2}
      onChange={isEdit ? undefined : change}
      onChoose={choose}
    />
  );
}
