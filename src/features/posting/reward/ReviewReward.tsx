/*
 * Shows the author of a review what it has earned, and offers ways to go on: articles, giving the
 * credit away, or inviting a friend. The screen component obtains the review through
 * `useRewardedReview` and draws the close button in every state, while `Reward` is mounted only
 * once there is a review. The amounts come from the review's `impactAmount` and the fixed
 * `EQUITY`, and are formatted for the device language.
 */
import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { MaterialIcon } from '@/components/icons/MaterialIcon';
import { Retry } from '@/components/Retry';
import { inviteAFriend } from '@/components/sharing/inviteAFriend';
import { articleSlugs } from '@/features/articles/public/articleSlugs';
import { failureKey } from '@/i18n/failureKey';
import { Trans, useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/routes';
import { dialogs } from '@/platform/dialogs';
import { services } from '@/services/services';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { dollarsAndCents } from '@/state/exchangeRate/amountText';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';
import { screens } from '@/tracking/vocabulary';

import { ReviewRewardCarbonFootprint } from './ReviewRewardCarbonFootprint';
import { RewardedReviewCard } from './RewardedReviewCard';
import { type RewardedReview, useRewardedReview } from './useRewardedReview';

/** The value in US dollars of the shares that every credited review earns. */
const EQUITY = 1;

/**
 * Articles are opened by slug alone, together with the name of this screen as the one the reader
 * came from.
 */
const navigateToArticle = (slug: string) =>
  NavigationService.navigate({ name: 'Article', params: { article: { slug }, previousScreen: screens.reviewReward } });

/**
 * The content for a loaded review. The headline adds both rewards, and the two boxes below it show
 * them separately: an `impactAmount` of 2 gives a total of 3, made up of 1 in equity and 2 in
 * credit.
 */
function Reward({ review }: { review: RewardedReview }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectDeviceLanguage);
  // The slugs depend on the language, so they are looked up here and not kept in a constant.
  const articles = articleSlugs(language);
  // Can be undefined. The headline then counts it as 0 and shows the equity alone, and the credit
  // box shows no number.
  const { impactAmount } = review;

  // Used by both the credit box and the button further down. The reset is dispatched before the
  // navigation, so it precedes the opening of the giving screen.
  const giveNow = () => {
    dispatch(services.giveToPartnersActions.resetGiveToPartners());
    NavigationService.navigate({ name: 'GiveToPartners' });
  };
  // A rejected invitation ends in an alert here, and would otherwise be an unhandled rejection.
  // `failureKey` is called only when the failure happens, so the message is picked at that moment.
  const invite = () => dispatch(inviteAFriend(screens.reviewReward)).catch(() => dialogs.alert(t(failureKey())));

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <CustomText accessibilityRole="header" style={styles.title}>
        {'🎉 '}
        <Trans
          components={{ reward: <CustomText style={[styles.title, styles.amount]} /> }}
          i18nKey="reviewReward.title"
          values={{ rewardAmount: dollarsAndCents((impactAmount ?? 0) + EQUITY, language) }}
        />
      </CustomText>
      <View style={styles.boxes}>
        <Pressable accessibilityRole="button" onPress={() => navigateToArticle(articles.equity)} style={styles.box}>
          <CustomText style={styles.boxLabel}>{t('reviewReward.zorvelaEquity')}</CustomText>
          <CustomText style={styles.boxAmount}>US${dollarsAndCents(EQUITY, language)}</CustomText>
        </Pressable>
        <Pressable accessibilityRole="button" onPress={giveNow} style={styles.box}>
          <CustomText style={styles.boxLabel}>{t('reviewReward.impactCredit')}</CustomText>
          <View style={styles.credit}>
            <MaterialIcon aria-hidden color={COLORS.tangerine.p100} name="auto-awesome" size={20} />
            <CustomText style={styles.boxAmount}>
              US${impactAmount !== undefined && dollarsAndCents(impactAmount, language)}
            </CustomText>
          </View>
        </Pressable>
      </View>
      <RewardedReviewCard review={review} />
      <ReviewRewardCarbonFootprint review={review} />
      <Pressable accessibilityRole="link" onPress={() => navigateToArticle(articles.guide)} style={styles.link}>
        <CustomText style={styles.linkText}>{t('reviewReward.guideToGoodReviews')}</CustomText>
      </Pressable>
      <Button onPress={giveNow} text={t('reviewReward.giveNow')} />
      <View style={styles.band}>
        <CustomText style={styles.bandText}>{t('reviewReward.increaseYourImpact')}</CustomText>
        <Button onPress={invite} style={styles.invitation} text={t('reviewReward.inviteAFriend')} type="text" />
      </View>
    </ScrollView>
  );
}

/** What a review has earned its author, and what can be done with it. */
export function ReviewReward({ navigation, route }: ScreenProps<'ReviewReward'>) {
  const dispatch = useAppDispatch();
  const viewerId = useAppSelector(selectViewerId);
  // The route may have been opened without params, so the hook has to accept an undefined review.
  const { review, hasFailed, retry } = useRewardedReview(route.params?.review);

  // Does nothing until the viewer's id is known, and runs again if it changes. The page does not
  // wait for the result.
  useEffect(() => {
    // The invitation names the charity to which the viewer gave most.
    if (viewerId) void dispatch(services.challenge.fetchRedemptions({ isUserViewer: true, userID: viewerId }));
  }, [dispatch, viewerId]);

  // A review takes precedence over a failure: once there is one, it is shown whatever `hasFailed`
  // says. Without one, a failure offers a retry, and anything else counts as still loading.
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        rightComponent={
          <Pressable
            accessibilityLabel="close"
            accessibilityRole="button"
            onPress={() => leaveScreen(navigation)}
            style={styles.close}
          >
            <CloseIcon height={24} width={24} />
          </Pressable>
        }
      />
      {review ? <Reward review={review} /> : hasFailed ? <Retry retry={retry} /> : <FetchingData />}
    </SafeAreaView>
  );
}

/**
 * The two boxes share the row equally and are stretched to the same height. `space-between` then
 * pushes each amount to the bottom, so that the amounts stay level when only one of the labels
 * wraps.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  close: { width: 48, height: 48, alignItems: 'flex-end', justifyContent: 'center' },
  page: { gap: 16, padding: 16 },
  title: { fontFamily: FONTS.Montserrat[700], fontSize: 22, lineHeight: 30, color: COLORS.liquorice.p100 },
  amount: { color: COLORS.tangerine.p100 },
  boxes: { flexDirection: 'row', gap: 12 },
  box: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 16,
    backgroundColor: COLORS.liquorice.p20,
    borderRadius: 8,
  },
  boxLabel: { lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p100 },
  boxAmount: { fontFamily: FONTS.Montserrat[700], fontSize: 20, lineHeight: 26, color: COLORS.liquorice.p100 },
  credit: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  link: { minHeight: 44, justifyContent: 'center' },
  linkText: { lineHeight: 20, textAlign: 'center', textDecorationLine: 'underline', color: COLORS.liquorice.p100 },
  band: { alignItems: 'center', gap: 12, padding: 16, backgroundColor: COLORS.tangerine.p15, borderRadius: 8 },
  invitation: { backgroundColor: 'transparent' },
  bandText: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22, color: COLORS.liquorice.p100 },
});
