import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { numberText } from '@/state/exchangeRate/amountText';

import { TermsOfUse } from '../form/TermsOfUse';
import { FeesFailure } from './FeesFailure';
import { useFees } from './useFees';

interface Props {
  isDonation: boolean;
}

/** The fees in the seller's country. Only fundraisers show an error here: other listings show it at the slider above. */
function FeeBreakdown({ isDonation }: Props) {
  const { t, i18n } = useTranslation();
  const { application, stripe, isKnown, isLoading, isError, retry } = useFees();

  const getFeeText = () => {
    const sum = application + stripe;
    const percentage = numberText(sum, i18n.language);
    if (isKnown) return sum === 0 ? t('salesPostForm.noFee') : t('salesPostForm.fee', { percentage });
    return isLoading ? t('app.loading') : '';
  };
  if (isError) return isDonation && <FeesFailure retry={retry} />;
  return <CustomText style={styles.small}>{getFeeText()}</CustomText>;
}

/** The fees and terms that the seller accepts by sending the form. */
export function FinePrint({ isDonation }: Props) {
  const { t } = useTranslation('salesPost');
  return (
    <View style={styles.block}>
      <FeeBreakdown isDonation={isDonation} />
      <TermsOfUse text={t('sellerTerms')} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  small: { fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p80 },
});
