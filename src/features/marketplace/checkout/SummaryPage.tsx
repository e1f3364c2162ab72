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
import type { BuyerAddress, DeliveryOption } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectTipPrice } from '@/state/tip/selectors';

import { QuantityOptions } from '../form/QuantityOptions';
import { isDonation, requiresDelivery } from './delivery';
import { DeliveryAddress } from './DeliveryAddress';
import { DeliveryOptions } from './DeliveryOptions';
import { OrderSummary } from './OrderSummary';
import { Section } from './Section';
import { Tip } from './Tip';
import { useOrderSums } from './useOrderSums';

interface Props {
  listing: ReviewEntry;
  sales: SalesDetails;
  quantity: number;
  setQuantity: (quantity: number) => void;
  options: readonly DeliveryOption[];
  selectedDeliveryOption: number;
  setSelectedDeliveryOption: (index: number) => void;
  /** The one to which the order will go. */
  deliveryAddress?: Partial<BuyerAddress>;
  /** Opens the page on which it is written. */
  slideIn: () => void;
  /** Hears in which currency the buyer has seen the total. */
  handleSubmit: (currency: string) => void;
}

/** What is bought, how it gets to the buyer, and what that costs. */
export function SummaryPage({ listing, sales, options, deliveryAddress, slideIn, handleSubmit, ...choice }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [displayAddressError, setDisplayAddressError] = useState(false);
  const option = options[choice.selectedDeliveryOption];
  const sums = useOrderSums(sales, option, choice.quantity);
  const tip = toSnapshot(useAppSelector(selectTipPrice));
  const isGift = isDonation(sales);

  const hasAddress = !requiresDelivery(option) || deliveryAddress !== undefined;
  const isSubmitEnabled = hasAddress && (isGift ? tip : toSnapshot(sums.items)).amount > 0;
  const submit = () => {
    if (isSubmitEnabled) handleSubmit(isGift ? tip.currency.code : sums.currency);
    else setDisplayAddressError(true);
  };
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
            quantity={choice.quantity}
            setQuantity={choice.setQuantity}
          />
        </View>
      </View>
      {option && (
        <Section label={t('checkoutModal.summaryPage.delivery')}>
          <DeliveryOptions options={options} {...choice} />
          {requiresDelivery(option) && (
            <DeliveryAddress address={deliveryAddress} displayAddressError={displayAddressError} slideIn={addAddress} />
          )}
        </Section>
      )}
      {isGift ? <Tip /> : <OrderSummary hasDelivery={option !== undefined} sums={sums} />}
      <ModalActionButtonContainer
        active={isSubmitEnabled}
        label={t(isGift ? 'app.donate' : 'checkoutModal.summaryPage.submit')}
        onPress={submit}
      />
      {isGift && (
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
  thanks: { marginTop: 16, lineHeight: 22, color: COLORS.liquorice.p80 },
});
