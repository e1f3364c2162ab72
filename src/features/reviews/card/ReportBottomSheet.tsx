/*
 * Offers two actions on a post, each dispatched to the store with what it needs: the id alone for
 * hiding, the review and the current screen for reporting.
 */
import { BottomSheet } from '@/components/BottomSheet';
import { i18n } from '@/i18n/i18n';
import { useAppDispatch } from '@/state/hooks';

import { useCardContext } from '../public/cardContext';
import { hideContent } from '../public/hideContent';
import { reportReview } from '../public/reportReview';
import type { CardReview } from './cardReview';

/** The menu on another member's post: hide or report it. */
export function ReportBottomSheet({ review }: { review: CardReview }) {
  const dispatch = useAppDispatch();
  const { screen } = useCardContext();
  // A function, so that the texts are looked up when the sheet asks for them.
  const actions = () => [
    { copy: i18n.t('blockContent.hide'), onPress: () => dispatch(hideContent(review._id)) },
    { copy: i18n.t('reviewModal.report'), onPress: () => dispatch(reportReview(review, screen)) },
  ];
  // The id tells the sheet which post it belongs to, so that an open menu closes when the row
  // changes posts.
  return <BottomSheet buttonDataList={actions} recordId={review._id} />;
}
