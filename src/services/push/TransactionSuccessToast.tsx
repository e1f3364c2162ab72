/*
 * Renders the content of the payment message and, once shown, reports the payment to analytics.
 * The listing in the store decides between purchase and donation: a seller with a `partner` makes
 * it a donation, which changes the title, removes the chat hint and skips the impact refresh. A
 * pickup purchase shows the hint; every other case shows a close button.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { BannerCard } from '@/components/flash/BannerCard';
import { hideFlashMessage } from '@/components/flash/showFlashMessage';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { VerifiedIcon } from '@/components/icons/VerifiedIcon';
import { useAnnouncement } from '@/components/useAnnouncement';
import { useTranslation } from '@/i18n/i18n';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectReview } from '@/state/reviews/selectors';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { fetchImpact } from '../impact/fetchImpact';

/**
 * `showTransactionSuccess` compares against this same key to decide whether a press hides the
 * message, so the two must stay in step.
 */
export const PICKUP = 'delivery.pickup';

interface Props {
  itemName: string;
  /**
   * Empty when the push message names no listing; nothing is tracked or fetched then.
   */
  listingId: string;
  /** The text key of the way in which the buyer gets the item. */
  deliveryTitle: string;
}

/** Tells a buyer, or somebody who gave to a charity, that the payment went through. */
export function TransactionSuccessToast({ itemName, listingId, deliveryTitle }: Props) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const viewerId = useAppSelector(selectViewerId);
  // A listing that is not in the store counts as a purchase, since the missing review yields
  // false.
  const isDonation = useAppSelector((state) => Boolean(selectReview(state, listingId)?.user?.partner));
  // With 'delivery.pickup' and no partner this is true; with a partner, or with 'delivery.post',
  // it is false and the close button appears.
  const isToBePickedUp = deliveryTitle === PICKUP && !isDonation;
  const title = t(`review.buyButton.${isDonation ? 'donationSuccess' : 'purchaseSuccess'}`);
  useAnnouncement(`${title} ${itemName}`);

  // Waits for both ids, because the event needs them. It runs again if the viewer, the listing or
  // the kind of payment changes.
  useEffect(() => {
    if (!viewerId || !listingId) return;
    void sendEvent({
      event: EVENT_NAMES.marketplace.paymentSuccess,
      data: { listing_id: listingId, user_id: viewerId },
    });
    if (!isDonation) void dispatch(fetchImpact());
  }, [dispatch, viewerId, listingId, isDonation]);

  return (
    <BannerCard style={styles.card}>
      <VerifiedIcon accessibilityLabel="purchase success icon" color={COLORS.pesto.p75} height={28} width={28} />
      <View style={styles.texts}>
        <CustomText style={styles.title}>{title}</CustomText>
        <CustomText numberOfLines={2}>{itemName}</CustomText>
        {isToBePickedUp && <CustomText style={styles.hint}>{t('review.buyButton.shareDeliveryInfo')}</CustomText>}
      </View>
      {!isToBePickedUp && (
        <Pressable
          accessibilityLabel="close message icon"
          accessibilityRole="button"
          hitSlop={14}
          onPress={hideFlashMessage}
        >
          <CloseIcon height={16} width={16} />
        </Pressable>
      )}
    </BannerCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: FONTS.Montserrat[600] },
  hint: { color: COLORS.liquorice.p80 },
});
