import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import type { PartnerRecord } from '@/state/records/impact';

/** Where a partner works, and on what. */
export function PartnerDetails({ partner }: { partner: PartnerRecord }) {
  const { t } = useTranslation('giveToPartners.partnerDetails');
  return (['location', 'description'] as const).map(
    (field) =>
      Boolean(partner[field]) && (
        <CustomText key={field} style={styles.line}>
          {t(field)}: <CustomText style={[styles.line, styles.value]}>{partner[field]}</CustomText>
        </CustomText>
      ),
  );
}

const styles = StyleSheet.create({
  line: { fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p80 },
  value: { fontStyle: 'italic' },
});
