/*
 * Renders a labelled line for the partner's location and one for the description, leaving out
 * whichever is empty.
 */
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { markIn } from '@/i18n/joinWords';
import type { PartnerRecord } from '@/state/records/impact';

/** Where a partner works, and on what. */
export function PartnerDetails({ partner }: { partner: PartnerRecord }) {
  const { t, i18n } = useTranslation('giveToPartners.partnerDetails');
  // `as const` keeps the field names as literal types, so they can index the partner. `Boolean`
  // matters for an empty string, which React Native would otherwise refuse as text outside a text
  // component.
  return (['location', 'description'] as const).map(
    (field) =>
      Boolean(partner[field]) && (
        <CustomText key={field} style={styles.line}>
          {t(field) + markIn(i18n.language, ': ')}
          <CustomText style={[styles.line, styles.value]}>{partner[field]}</CustomText>
        </CustomText>
      ),
  );
}

const styles = StyleSheet.create({
  line: { fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p80 },
  value: { fontStyle: 'italic' },
});
