import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

/** Stands at the end of a text that was cut. */
export function MoreButton({ showMore }: { showMore: () => void }) {
  const { t } = useTranslation('review');
  return (
    // Inside of a text only links are found by every screen reader.
    <CustomText accessibilityRole="link" onPress={showMore} style={styles.more}>
      {t('more')}
    </CustomText>
  );
}

const styles = StyleSheet.create({ more: { color: COLORS.liquorice.p80 } });
