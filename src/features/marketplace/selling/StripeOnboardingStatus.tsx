/*
 * Shows one of three views, chosen by the state of the seller's payment account: an offer to set
 * one up, a notice while the set-up is unfinished, or a confirmation. It keeps no state of the
 * account itself and gets it through props. The buttons all lead to the same `startOnboarding`,
 * and differ only in the argument.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FullWidthRoundButton } from '@/components/FullWidthRoundButton';
import { useOnePress } from '@/components/useOnePress';
import { useTranslation } from '@/i18n/i18n';

import { InputError } from '../form/InputError';
import { FormSection } from './FormSection';
import type { SellerAccountState } from './useSellerAccount';

interface SetupProps {
  /** The argument says whether the seller already has an account at the payment service, which is then linked. */
  handleSetupButtonPress: SellerAccountState['startOnboarding'];
}

function SetupStripe({ handleSetupButtonPress }: SetupProps) {
  const { t } = useTranslation('salesPostForm');
  // The link below the button is for sellers who have an account already and passes `true`. The
  // button passes `false`, for which the server creates a new one.
  const [linkAccount] = useOnePress(() => handleSetupButtonPress(true));
  return (
    <FormSection label={t('stripeOnboardingStatus.setupSellerAccount')}>
      <CustomText style={styles.text}>{t('setupStripe.setupAccountExplanation')}</CustomText>
      <FullWidthRoundButton
        onPress={() => handleSetupButtonPress(false)}
        text={t('setupStripe.setupAccountOnStripe')}
      />
      <Pressable accessibilityRole="button" onPress={linkAccount} style={styles.link}>
        <CustomText style={styles.linkText}>
          {`${t('setupStripe.noticeMessage')} `}
          <CustomText style={styles.accent}>{t('setupStripe.noticeCTA')}</CustomText>
        </CustomText>
      </Pressable>
    </FormSection>
  );
}

/**
 * For an account that exists but is not ready. The call has no argument, so the request leaves
 * `hasExistingAccount` out and the set-up simply goes on. The arrow function makes sure that
 * nothing from the press is passed along by mistake.
 */
function StripeOnboardingPending({ handleSetupButtonPress }: SetupProps) {
  const { t } = useTranslation('salesPostForm.stripeOnboardingPending');
  return (
    <View style={styles.block}>
      <InputError text={t('stripeAccountIsPending')} />
      <FullWidthRoundButton onPress={() => handleSetupButtonPress()} text={t('goToStripeDashboard')} />
    </View>
  );
}

/** Leads the seller through the set-up of their account at the payment service. */
export function StripeOnboardingStatus({ hasAccount, isOnboarded, showSuccess, startOnboarding }: SellerAccountState) {
  const { t } = useTranslation('salesPostForm.success');
  // This check comes first: a seller without an account is not onboarded either, and would
  // otherwise be told that the account is pending.
  if (!hasAccount) return <SetupStripe handleSetupButtonPress={startOnboarding} />;
  if (!isOnboarded) return <StripeOnboardingPending handleSetupButtonPress={startOnboarding} />;
  return showSuccess && <CustomText style={styles.success}>{t('accountSuccessfullySetup')}</CustomText>;
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  text: { lineHeight: 20 },
  link: { minHeight: 44, justifyContent: 'center' },
  linkText: { lineHeight: 20, textAlign: 'center' },
  accent: { fontFamily: FONTS.Montserrat[600], color: COLORS.tangerine.p100 },
  success: { lineHeight: 20, color: COLORS.teal.p100 },
});
