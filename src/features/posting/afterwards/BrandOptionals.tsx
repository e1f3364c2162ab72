/*
 * Draws the optional questions about a product and its brand without keeping any state of its own.
 * Each answer goes to the store as an action, and the fields take their values from `providedInfo`
 * of the post under `reviews`. What has been typed or chosen therefore does not depend on this
 * component staying mounted.
 */
import { Poke } from '@/features/entities/public/Poke';
import { useTranslation } from '@/i18n/i18n';
import { subjectOf } from '@/services/post/subject';
import { UPDATE_BRAND_PROVIDED_INFO_FIELD } from '@/state/app/actionTypes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

import type { Answers, Change } from './answers';
import { PriceRange } from './PriceRange';
import { Questions } from './Questions';
import { WrittenAnswer } from './WrittenAnswer';

/** Optional questions about the product that the member has just reviewed, and about its brand. */
export function BrandOptionals() {
  const { t } = useTranslation('post.optionals');
  const dispatch = useAppDispatch();
  const post = useAppSelector(({ reviews }) => reviews.post);
  const { brand } = subjectOf(post);
  // Any answer can be missing. For `isPoked`, missing counts as not poked: the button gets
  // `false`, and the first press stores `true`.
  const { feedback, isPoked, price, retailer }: Partial<Answers> = post.providedInfo;

  // `category` and `value` lie directly beside `type` in the action, not in a payload.
  const answer = (change: Change) => dispatch({ type: UPDATE_BRAND_PROVIDED_INFO_FIELD, ...change });

  return (
    // A new brand has no id until the review is posted. Answers about it cannot be sent before that.
    <Questions introduction={t('productOptional')} isBusy={post.loading && !brand?._id}>
      <WrittenAnswer
        onChangeText={(value) => answer({ category: 'retailer', value })}
        placeholder={t('retailerPlaceholder')}
        question={t('retailer')}
        value={retailer}
      />
      <Poke
        business={brand}
        isPoked={isPoked === true}
        page="optional"
        poke={() => answer({ category: 'isPoked', value: !isPoked })}
      />
      <WrittenAnswer
        isLong
        onChangeText={(value) => answer({ category: 'feedback', value })}
        placeholder={t('feedbackPlaceholder')}
        question={t('feedbackPrompt')}
        value={feedback}
      />
      <PriceRange
        onChoose={(value) => answer({ category: 'price', value })}
        price={price}
        question={t('productPrice')}
      />
    </Questions>
  );
}
