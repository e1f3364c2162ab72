/*
 * Shows two boxes side by side, one with the viewer's shares and one with their donations. Both
 * sums come from the same stored list, split by the tests that the history uses too, so that the
 * tab and the history sort a gift the same way. It only reads the store; loading and retrying are
 * left to the Impact screen. The first box opens an article, the second the history.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { Loading } from '@/components/Loading';
import { articleSlugs } from '@/features/articles/public/articleSlugs';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { sumOf } from '@/state/redemptions/cents';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { isEquity, isPending } from '../history/giftsByPartner';
import { amountText } from './amountText';

/**
 * Added to the params of both screens that can be opened from here.
 */
const from = { previousScreen: 'impact' };

/** What the viewer has put into the company, and what they have given away. */
export function YourImpact() {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const language = useAppSelector(selectDeviceLanguage);
  const { items: gifts, fetched, error } = useAppSelector(({ redemptions }) => redemptions.redeemed);

  const donations = gifts.filter((gift) => !isEquity(gift));
  // Shares are not split by status: a pending purchase of 7 already counts as 7 here and never
  // appears in the pending line of the donations.
  const equity = sumOf(gifts.filter(isEquity));
  const pending = sumOf(donations.filter(isPending));
  const donated = sumOf(donations.filter((gift) => !isPending(gift)));
  // Shares alone do not count, because the history leaves them out and would have no rows to show.
  const hasHistory = donated > 0 || pending > 0;
  // The later style wins, so the amounts are pale until there is a history.
  const amountStyle = [styles.amount, hasHistory && styles.known];

  const viewZorvelaEquityExplanation = () =>
    navigation.navigate('Article', { article: { slug: articleSlugs(language).equity }, ...from });
  // No user is passed: the flag alone makes the history use the viewer's id.
  const viewGivingHistory = () => {
    navigation.navigate('RedemptionHistory', { isUserViewer: true, ...from });
    void sendEvent({ event: EVENT_NAMES.giveToPartners.tapGivingHistory, data: { screen_name: 'impact' } });
  };

  // Stored gifts are shown even if the latest fetch has not finished. After a failure with nothing
  // stored this renders nothing, since the Impact screen shows the retry.
  if (!fetched && gifts.length === 0) {
    return error ? null : (
      <View style={styles.waiting}>
        <Loading color={COLORS.tangerine.p100} />
      </View>
    );
  }
  // Without a history the second box is disabled and has no button role, so it is not announced as
  // something to press.
  return (
    <View style={styles.row}>
      <Pressable accessibilityRole="button" onPress={viewZorvelaEquityExplanation} style={styles.box}>
        <CustomText style={styles.label}>{t('impact.yourImpact.zorvelaEquity')}</CustomText>
        <CustomText style={amountStyle}>{amountText(equity, language)}</CustomText>
      </Pressable>
      <Pressable
        accessibilityRole={hasHistory ? 'button' : undefined}
        disabled={!hasHistory}
        onPress={viewGivingHistory}
        style={styles.box}
      >
        <CustomText style={styles.label}>{t('impact.yourImpact.donated')}</CustomText>
        <CustomText style={amountStyle}>{amountText(donated, language)}</CustomText>
        {pending > 0 && (
          <CustomText style={styles.pending}>
            {amountText(pending, language)} {t('app.pending').toLowerCase()}
          </CustomText>
        )}
        {hasHistory && <ChevronRightIcon color={COLORS.liquorice.p70} height={16} style={styles.arrow} width={16} />}
      </Pressable>
    </View>
  );
}

/**
 * The waiting height of 86 is the sum of a box without its pending line: borders 2, padding 32,
 * label 20, gap 4 and amount 28. Whoever changes one of these must change it too, or the content
 * below jumps once the gifts arrive.
 */
const styles = StyleSheet.create({
  // As high as the boxes that will replace it.
  waiting: { height: 86, alignItems: 'center', justifyContent: 'center' },
  // Both boxes are as high as the higher one.
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  box: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 16,
    backgroundColor: COLORS.white,
    borderColor: COLORS.liquorice.p40,
    borderRadius: 8,
    borderWidth: 1,
  },
  label: { lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p100 },
  amount: { fontFamily: FONTS.Montserrat[700], fontSize: 22, lineHeight: 28, color: COLORS.liquorice.p50 },
  known: { color: COLORS.liquorice.p100 },
  pending: { alignSelf: 'stretch', fontSize: 12, lineHeight: 16, textAlign: 'center', color: COLORS.liquorice.p80 },
  arrow: { position: 'absolute', top: 19, right: 12 },
});
