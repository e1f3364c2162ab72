import { COLORS } from '@/app/constants/colors';
import { MaterialIcon } from '@/components/icons/MaterialIcon';
import { useTranslation } from '@/i18n/i18n';
import { useAppDispatch } from '@/state/hooks';

import type { CardReview } from '../card/cardReview';
import { MenuItem } from './MenuItem';
import { isDonation } from './editPost';
import { markAsSold } from './markAsSold';

interface Props {
  review: CardReview;
  closeModal: () => void;
}

/** Ends or restarts the sale of the viewer's own listing or fundraiser. */
export function SalesPostContextMenu({ review, closeModal }: Props) {
  const { t } = useTranslation('reviewModal');
  const dispatch = useAppDispatch();
  const isOnSale = review.sales?.status === 'on sale';

  const change = () => {
    void dispatch(markAsSold({ salesPost: review, status: isOnSale ? 'sold' : 'on sale' }));
    closeModal();
  };
  return isDonation(review) ? (
    <MenuItem onPress={change} text={t(isOnSale ? 'endCampaign' : 'restartCampaign')}>
      <MaterialIcon aria-hidden color={COLORS.black} name="volunteer-activism" size={20} />
    </MenuItem>
  ) : (
    <MenuItem onPress={change} text={t(isOnSale ? 'markAsSold' : 'markAsAvailable')}>
      <MaterialIcon aria-hidden color={COLORS.black} name="local-mall" size={20} />
    </MenuItem>
  );
}
