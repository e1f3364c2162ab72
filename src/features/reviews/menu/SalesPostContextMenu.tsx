import { COLORS } from '@/app/constants/colors';
import { GivingIcon } from '@/components/icons/GivingIcon';
import { ShoppingBagIcon } from '@/components/icons/ShoppingBagIcon';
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
      <GivingIcon color={COLORS.black} size={20} />
    </MenuItem>
  ) : (
    <MenuItem onPress={change} text={t(isOnSale ? 'markAsSold' : 'markAsAvailable')}>
      <ShoppingBagIcon color={COLORS.black} />
    </MenuItem>
  );
}
