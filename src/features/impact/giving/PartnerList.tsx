/*
 * Lists the partners in sections by region and connects each card to its entry in `amounts`. The
 * total is derived on each render and compared with the credits, which decides which fields are
 * locked and where the error appears. Edits go up through `onInput` and come back as new
 * `amounts`. While there are no partners, the list shows a retry, a loading state or nothing.
 */
import { SectionList, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FetchingData } from '@/components/FetchingData';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';
import { device } from '@/platform/device';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { dollarsAndCents } from '@/state/exchangeRate/amountText';
import { useAppSelector } from '@/state/hooks';

import { usePartners } from '../usePartners';
import { DiscoverListings } from './DiscoverListings';
import { GiveToPartnerCard } from './GiveToPartnerCard';
import { partnerSections } from './partnerSections';
import { type Amounts, totalOf } from './useAmounts';

interface Props {
  amounts: Amounts;
  /** In cents. */
  credits: number;
  /** The id of the partner whose amount was changed last. An error is shown below that amount. */
  lastChangedId?: string;
  onInput: (partnerId: string, cents: number) => void;
}

/** All partners that take gifts, by region, each with a field for its amount. */
export function PartnerList({ amounts, credits, lastChangedId, onInput }: Props) {
  const { t } = useTranslation('challenge.redemptionInfo');
  const { bottom } = useSafeAreaInsets();
  const language = useAppSelector(selectDeviceLanguage);
  const { partners, isLoading, hasFailed, retry } = usePartners();
  const total = totalOf(amounts);
  // Without `total > 0`, a balance of 0 would count as all given and lock every field before
  // anything was typed. Credits of 30 with amounts of 10 and 20 give `true`.
  const isAllGiven = total > 0 && total >= credits;
  // The message names the whole balance, not the excess: credits of 30 and a total of 31 give an
  // amount of 0.30.
  const exceeded =
    total > credits ? t('donationExceeded', { amount: dollarsAndCents(credits / 100, language) }) : undefined;

  // Only fields without an amount are locked, and a missing entry counts like 0. Partners that
  // already have an amount stay editable, so the member can lower it and free credits for others.
  // `extraData` tells the list that its rows depend on the amounts as well as on the sections. A
  // failure is checked before loading, so the retry wins if both are set.
  return (
    <SectionList
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={{ paddingBottom: bottom + 16 }}
      extraData={amounts}
      keyboardDismissMode={device.os === 'ios' ? 'on-drag' : 'none'}
      keyboardShouldPersistTaps="handled"
      keyExtractor={({ _id }) => _id}
      ListEmptyComponent={hasFailed ? <Retry retry={retry} /> : isLoading ? <FetchingData /> : null}
      ListHeaderComponent={<DiscoverListings />}
      renderItem={({ item }) => (
        <GiveToPartnerCard
          amount={amounts[item._id] ?? 0}
          errorMessage={item._id === lastChangedId ? exceeded : undefined}
          isDisabledInput={isAllGiven && !amounts[item._id]}
          onInput={onInput}
          partner={item}
        />
      )}
      renderSectionHeader={({ section: { title } }) => (
        <CustomText accessibilityRole="header" style={styles.region}>
          {t(`regions.${title}`)}
        </CustomText>
      )}
      sections={partnerSections(partners)}
      showsVerticalScrollIndicator={false}
      stickySectionHeadersEnabled
      style={styles.list}
    />
  );
}

/**
 * The region headers stick to the top while rows scroll beneath them, so they need an opaque
 * background.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  region: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    fontFamily: FONTS.Montserrat[600],
    lineHeight: 20,
    color: COLORS.liquorice.p100,
    backgroundColor: COLORS.liquorice.p20,
  },
});
