import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

/** The link at the end of a text that was cut. */
export function MoreButton({ showMore }: { showMore: () => void }) {
  const { t } = useTranslation('review');
  return (
    // Not all screen readers find a button inside a text, but all find links.
    <CustomText accessibilityRole="link" onPress={showMore} style={styles.more}>
      {t('more')}
    </CustomText>
  );
}

const styles = StyleSheet.create({ more: { color: COLORS.liquorice.p80 } });
