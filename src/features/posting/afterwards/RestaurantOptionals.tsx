/*
 * Shows the optional questions inside the frame of Questions and writes each change straight to
 * providedInfo in the review draft. The fields read their values back from that draft, so only the
 * visibility of the cuisine picker is local state. Nothing is sent from here: the frame does that
 * when the member leaves. Which questions appear depends on the draft, on what the member has
 * answered before and on the friendliness chosen so far.
 */
import { useState } from 'react';

import { Poke } from '@/features/entities/public/Poke';
import { useTranslation } from '@/i18n/i18n';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { UPDATE_RESTAURANT_PROVIDED_INFO_FIELD } from '@/state/app/actionTypes';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, screens } from '@/tracking/vocabulary';

import { CuisinesModal } from '../cuisines/CuisinesModal';
import type { Answers, Change } from './answers';
import { CuisineLine } from './CuisineLine';
import { Friendliness, VERY_FRIENDLY } from './Friendliness';
import { PriceRange } from './PriceRange';
import { Question } from './Question';
import { Questions } from './Questions';
import { WrittenAnswer } from './WrittenAnswer';

/** Optional questions about the restaurant whose dish the member has just reviewed. */
export function RestaurantOptionals() {
  const { t } = useTranslation('post.optionals');
  const dispatch = useAppDispatch();
  const { type, restaurant, providedInfo } = useAppSelector(({ reviews }) => reviews.post);
  // A viewer without a list of answered restaurants counts as having answered for none.
  const { infoProvided = [] } = useAppSelector(selectViewer);
  const [isPicking, setIsPicking] = useState(false);

  // Partial, because a question that was not answered has no value in the draft.
  const { feedback, friendliness, isPoked, tags, price }: Partial<Answers> = providedInfo;
  /**
   * Whether to leave out the questions that describe the restaurant: the member has answered them before, or the page was
   * reloaded and has lost the review.
   */
  const isDescribed = type !== 'dish' || infoProvided.includes(restaurant?._id ?? '');
  // With VERY_FRIENDLY at 2, the choices 0 and 1 bring up the poke. No choice yet does not, hence
  // the check for undefined before the comparison.
  const couldBeFriendlier = friendliness !== undefined && friendliness < VERY_FRIENDLY;

  // Change pairs each category with the type of its own value, so a price cannot be stored as
  // friendliness, for example.
  const answer = (change: Change) => dispatch({ type: UPDATE_RESTAURANT_PROVIDED_INFO_FIELD, ...change });
  const chooseFriendliness = (value: number) => {
    // The top choice hides the poke button. A poke made earlier would stay in the draft, and be
    // sent, with no way left for the member to undo it.
    if (value === VERY_FRIENDLY) answer({ category: 'isPoked', value: false });
    answer({ category: 'friendliness', value });
  };
  // Opening and closing both pass through here, so that each is tracked: closing counts as a press
  // of the back button on the cuisines screen.
  const showPicker = (isShown: boolean) => {
    setIsPicking(isShown);
    const button = events.navigation.buttonPressed({ screen: screens.cuisines, back: !isShown });
    void sendEvent({ event: `${screens.postOptionals}_${categories.navigation}_${button}` });
  };

  return (
    <Questions introduction={restaurant?.name ? t('restoOptional', { name: restaurant.name }) : ''}>
      {!isDescribed && <Friendliness friendliness={friendliness} onChoose={chooseFriendliness} />}
      {(isDescribed || couldBeFriendlier) && (
        <Poke
          isPoked={isPoked === true}
          page="optional"
          poke={() => answer({ category: 'isPoked', value: !isPoked })}
        />
      )}
      <WrittenAnswer
        isLong
        onChangeText={(value) => answer({ category: 'feedback', value })}
        placeholder={t('feedbackPlaceholder')}
        question={t('feedbackPrompt')}
        value={feedback}
      />
      {!isDescribed && (
        <>
          <Question label={t('categorise')}>
            <CuisineLine cuisines={tags} onPress={() => showPicker(true)} />
          </Question>
          <CuisinesModal
            closeModal={() => showPicker(false)}
            cuisines={tags}
            updateCuisines={(value) => answer({ category: 'tags', value })}
            visible={isPicking}
          />
          <PriceRange
            onChoose={(value) => answer({ category: 'price', value })}
            price={price}
            question={t('dishPrice')}
          />
        </>
      )}
    </Questions>
  );
}
