/*
 * Shows one menu row whose text and action follow the state of a fetch. The isLoading flag drives
 * everything: while it is true the effect fetches, the answer sets it to false, and a press on
 * retry sets it to true again. Once a review is there, its impact status picks the row.
 */
import { useEffect, useState } from 'react';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { SparkleIcon } from '@/components/icons/SparkleIcon';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { purposeChanged } from '@/platform/latePress';
import type { ReviewRecord } from '@/state/records/review';
import { screens } from '@/tracking/vocabulary';

import { MenuItem } from './MenuItem';
import { fetchReviewAnew, impactStatusOf } from './impactStatus';

interface Props {
  reviewId: string;
  closeModal: () => void;
}

interface Row {
  text: string;
  onPress?: () => void;
}

/** What the author's review has earned. It is fetched again each time the menu opens. */
export function ImpactStatusContextMenu({ reviewId, closeModal }: Props) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const [isLoading, setIsLoading] = useState(true);
  const [review, setReview] = useState<ReviewRecord>();

  useEffect(() => {
    if (!isLoading) return;
    // Belongs to this run of the effect. The cleanup clears it on closing or on another reviewId,
    // so a late answer changes no state.
    let isOpen = true;
    void fetchReviewAnew(reviewId).then((answer) => {
      if (!isOpen) return;
      // A second quick press was meant for the old row.
      purposeChanged();
      setReview(answer);
      setIsLoading(false);
    });
    return () => {
      isOpen = false;
    };
  }, [isLoading, reviewId]);

  const openGuidelines = () => {
    closeModal();
    navigation.navigate('WebViewContainer', { uri: `${config.app.policiesURL}community`, screen: screens.review });
  };
  const openReward = () => {
    closeModal();
    navigation.navigate('ReviewReward', { review });
  };

  const getRow = (): Row | null => {
    if (isLoading) return { text: t('app.loading') };
    // An answer without a review ends here. The press only raises the flag, and the effect then
    // does the fetching.
    if (!review) return { text: t('activity.retryButton'), onPress: () => setIsLoading(true) };
    const rows = {
      deleted: null,
      ineligible: { text: t('impactStatus.ineligibleForImpact'), onPress: openGuidelines },
      beforeVariableRewards: { text: t('impactStatus.beforeVariableRewards') },
      credited: { text: t('impactStatus.seeImpact'), onPress: openReward },
      pending: { text: t('impactStatus.pendingImpact'), onPress: openGuidelines },
    };
    // A deleted review maps to null, so the component renders nothing, while a status without
    // onPress gives a row that is only text.
    return rows[impactStatusOf(review)];
  };
  const row = getRow();
  return (
    row && (
      <MenuItem {...row}>
        <SparkleIcon color={COLORS.black} />
      </MenuItem>
    )
  );
}
