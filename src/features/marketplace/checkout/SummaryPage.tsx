import { toSnapshot } from 'dinero.js';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Emoji } from '@/components/Emoji';
import { FormScroll } from '@/components/forms/FormScroll';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Trans, useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';
import type { BuyerAddress } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectTipPrice } from '@/state/tip/selectors';

import { InputError } from '../form/InputError';
import { QuantityOptions } from '../form/QuantityOptions';
import { canBeBought, isDonation, requiresDelivery } from './delivery';
import { DeliveryAddress } from './DeliveryAddress';
import { DeliveryOptions } from './DeliveryOptions';
import type { Choice, Order } from './order';
import { OrderSummary } from './OrderSummary';
import { Section } from './Section';
import { Tip } from './Tip';

interface Props {
  listing: ReviewEntry;
  sales: SalesDetails;
  order: Order;
  choose: (choice: Partial<Choice>) => void;
  /** Absent while no address is known that suits the chosen delivery option. */
  deliveryAddress?: Partial<BuyerAddress>;
  /** Opens the address form. */
  slideIn: () => void;
  handleSubmit: () => void;
  /** The order is being sent and compared with the current listing. */
  isChecking: boolean;
  /** The price or the delivery has changed since the buyer pressed the button, so they have to press again. */
  isChanged: boolean;
}

/** What is bought, how it gets to the buyer, and what that costs. */
export function SummaryPage({
  listing,
  sales,
  order,
  choose,
  deliveryAddress,
  slideIn,
  handleSubmit,
  isChecking,
  isChanged,
}: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [displayAddressError, setDisplayAddressError] = useState(false);
  const { options, option, quantity, itemsPrice } = order;
  const isFundraiser = isDonation(sales);
  const toPay = useAppSelector((state) => toSnapshot(isFundraiser ? selectTipPrice(state) : itemsPrice).amount);

  const canBuy = canBeBought(listing);
  const hasAddress = !requiresDelivery(option) || deliveryAddress !== undefined;
  const isSubmitEnabled = canBuy && hasAddress && toPay > 0;
  const submit = () => {
    if (isSubmitEnabled) handleSubmit();
    else setDisplayAddressError(true);
  };
  const [buyLabel, endedLabel] = isFundraiser
    ? (['app.donate', 'review.ended'] as const)
    : (['checkoutModal.summaryPage.submit', 'review.soldOut'] as const);
  const addAddress = () => {
    setDisplayAddressError(false);
    slideIn();
  };

  return (
    <FormScroll contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      <View style={styles.listing}>
        <OptimizedImage path={listing.images?.[0]?.path} style={styles.photo} />
        <View style={styles.words}>
          <CustomText numberOfLines={2} style={styles.title}>
            {sales.title}
          </CustomText>
          <QuantityOptions
            hasMultipleQuantity={sales.hasMultipleQuantity}
            quantity={quantity}
            setQuantity={(next) => choose({ quantity: next })}
          />
        </View>
      </View>
      {option && (
        <Section label={t('checkoutModal.summaryPage.delivery')}>
          <DeliveryOptions choose={(optionId) => choose({ optionId })} chosen={option} options={options} />
          {requiresDelivery(option) && (
            <DeliveryAddress address={deliveryAddress} displayAddressError={displayAddressError} slideIn={addAddress} />
          )}
        </Section>
      )}
      {isFundraiser ? <Tip /> : <OrderSummary order={order} />}
      {isChanged && <InputError style={styles.news} text={t('checkoutModal.summaryPage.changed')} />}
      <ModalActionButtonContainer
        active={isSubmitEnabled}
        isLoading={isChecking}
        label={t(canBuy ? buyLabel : endedLabel)}
        onPress={submit}
      />
      {isFundraiser && (
        <CustomText style={styles.thanks}>
          <Trans components={{ emoji: <Emoji name="sparkles" /> }} i18nKey="checkoutModal.summaryPage.whyToDonate" />
        </CustomText>
      )}
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 8 },
  listing: {
    flexDirection: 'row',
    gap: 12,
    paddingBottom: 20,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.liquorice.p40,
  },
  photo: { width: 88, height: 88, borderRadius: 8 },
  words: { flex: 1, justifyContent: 'space-between', gap: 8 },
  title: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22 },
  news: { marginBottom: 12, textAlign: 'center' },
  thanks: { marginTop: 16, lineHeight: 22, color: COLORS.liquorice.p80 },
});
