/*
 * Renders a bookmark that is solid when the record is saved and empty when it is not. A press
 * passes through the login gate, which sends visitors to the sign-up; for members it runs the save
 * and then reports it. `useSaveToList` supplies the saved state, the save action and the `choice`
 * element, which has to be rendered beside the button for its options to appear.
 */
import { Pressable, StyleSheet } from 'react-native';

import { BookmarkEmptyIcon } from '@/components/icons/BookmarkEmptyIcon';
import { BookmarkSolidIcon } from '@/components/icons/BookmarkSolidIcon';
import { toggleState } from '@/components/toggleState';
import { useLoginGate } from '@/components/useLoginGate';
import { cardEventData, useCardContext } from '@/features/reviews/public/cardContext';
import { useTranslation } from '@/i18n/i18n';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import { useSaveToList } from '../frame/useSaveToList';

interface Props {
  type: 'dish' | 'product';
  record: DishRecord | ProductRecord;
  reviewId?: string;
}

/**
 * Keyed by the `type` prop, so a new type needs an entry here. `idKey` becomes the property name
 * of the record's id in the event: a dish with id `d` is reported as `dish_id: 'd'`.
 */
const tracking = {
  dish: { event: EVENT_NAMES.dish.tapSaveDish, idKey: 'dish_id', engagement: engagementActions.saveDish },
  product: {
    event: EVENT_NAMES.product.tapSaveProduct,
    idKey: 'product_id',
    engagement: engagementActions.saveToCollection,
  },
};

const SIZE = 32;

/** The bookmark button for the dish or product that a review is about. */
export function SaveButton({ type, record, reviewId }: Props) {
  const { t } = useTranslation('app');
  const { event, idKey, engagement } = tracking[type];
  const cardContext = useCardContext();
  const { screen } = cardContext;
  const { isSaved, choice, save } = useSaveToList({ type, record, screen, previousScreen: screen });

  // Saving comes before the check for a screen, so a card without one still saves and merely
  // reports nothing.
  const [press] = useLoginGate(screen, engagement, () => {
    save();
    if (!screen) return;
    const about = { [idKey]: record._id, review_id: reviewId };
    void sendEvent({ event, data: { screen_name: screen, ...about, ...cardEventData(cardContext) } });
  });

  const Icon = isSaved ? BookmarkSolidIcon : BookmarkEmptyIcon;
  return (
    <>
      <Pressable
        {...toggleState(isSaved)}
        accessibilityLabel={t('save')}
        accessibilityRole="button"
        onPress={() => void press()}
        style={styles.button}
      >
        <Icon height={SIZE} width={SIZE} />
      </Pressable>
      {choice}
    </>
  );
}

/** Makes the touch target 44 points large, without taking room from the text beside it. */
const padding = (44 - SIZE) / 2;

/**
 * With a size of 32 the padding is 6 on each side, which gives 32 + 12 = 44. The margin of -6
 * takes those 12 points back from the layout.
 */
const styles = StyleSheet.create({ button: { padding, margin: -padding } });
