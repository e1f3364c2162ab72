/*
 * Asks only for a name, since the restaurant is already in the draft. While somebody types,
 * `DidYouMean` offers similar dishes from the loaded list; choosing one there or submitting a new
 * name both set the draft's dish and lead to the review hub.
 */
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTexts } from '@/i18n/useTexts';
import { dialogs } from '@/platform/dialogs';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { categories, events, screens } from '@/tracking/vocabulary';

import { dishes } from '../item/itemKinds';
import { updatePostDish } from '../shared/choose';
import { navigateToReviewHub } from '../shared/navigateToReviewHub';
import { DidYouMean } from './DidYouMean';
import { NewItemForm } from './NewItemForm';
import { useNewItem } from './useNewItem';

const submitted = `${screens.postNewDish}_${categories.action}_${events.action.specific.post.submitNewDish}`;

/** The form for a dish that is not in its restaurant's list. */
export function NewDishModal() {
  const texts = useTexts().post.newDish;
  const dispatch = useAppDispatch();
  // Undefined while the draft has no restaurant, which `DidYouMean` accepts.
  const restaurantId = useAppSelector(({ reviews }) => reviews.post.restaurant?._id);
  // The filter from the selection screen is handed over, so a dish searched for in vain need not
  // be typed again.
  const item = useNewItem(
    useAppSelector((state) => dishes.selectSearch(state).query),
    EVENT_NAMES.dish.viewAddDish,
  );

  const handleSubmit = () => {
    dialogs.dismissKeyboard();
    item.submit({ name: !item.isNamed && texts.nameError }, (name) => {
      // No `_id` is passed, which tells a new dish from a chosen one. `vegType` is fixed, as the
      // form only has a notice about it and no question.
      dispatch(updatePostDish({ name, vegType: 'vegan' }));
      navigateToReviewHub();
      void sendEvent({ event: submitted });
    });
  };

  return (
    <NewItemForm
      isReady={item.isNamed}
      item={item}
      onSubmit={handleSubmit}
      openedFrom={screens.postSelectItem}
      submitLabel={texts.submit}
      texts={texts}
    >
      <DidYouMean kind={dishes} label={texts.didYouMean} name={item.name} sourceId={restaurantId} />
      <CustomText style={styles.notice}>{texts.plantBased}</CustomText>
    </NewItemForm>
  );
}

const styles = StyleSheet.create({
  notice: { lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p80 },
});
