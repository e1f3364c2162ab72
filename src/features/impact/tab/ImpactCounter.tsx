/*
 * Shows the community's total from the stored statistics, or a spinner or a retry in its place. It
 * fetches nothing itself; the parent passes in the retry.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';

import { CounterText } from './CounterText';

/** What all members together have given. */
export function ImpactCounter({ retry }: { retry: () => void }) {
  const { t } = useTranslation('challenge.counter');
  const { totalDonated, newTotalDonated, lastFetchedDate, isLoading, error } = useAppSelector(
    ({ redemptions }) => redemptions.statistics,
  );
  // A date of 0 means that no total has been stored yet. Only then does an error bring up the
  // retry; a known total outlasts a failed request, though it gives way to the spinner during
  // loading.
  const isKnown = lastFetchedDate > 0;
  // The key holds both amounts, for instance "1000 1234.56", so a change of either mounts a new
  // CounterText. Its count sets the starting state only on mount; without the key, a later change
  // would begin from a finished count.
  return (
    <View style={styles.block}>
      <CustomText accessibilityRole="header" style={styles.title}>
        {t('title')}
      </CustomText>
      <View style={styles.box}>
        {error && !isKnown ? (
          <Retry retry={retry} />
        ) : isLoading || !isKnown ? (
          <View accessibilityLabel="loading-view">
            <Loading color={COLORS.tangerine.p100} />
          </View>
        ) : (
          <CounterText current={newTotalDonated} initial={totalDonated} key={`${totalDonated} ${newTotalDonated}`} />
        )}
      </View>
      <CustomText style={styles.message}>{t('message')}</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 20 },
  title: {
    fontFamily: FONTS.Montserrat[700],
    fontSize: 20,
    lineHeight: 26,
    textAlign: 'center',
    color: COLORS.liquorice.p100,
  },
  box: {
    alignSelf: 'stretch',
    minHeight: 72,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.tangerine.p15,
    borderRadius: 8,
  },
  message: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: COLORS.liquorice.p80 },
});
