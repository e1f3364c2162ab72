import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FullWidthRoundButton } from '@/components/FullWidthRoundButton';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  heading: string;
  /** Undefined until something is chosen. */
  chosen?: { name?: string; details?: string };
  /** How many lines a long name may take. */
  lines: number;
  /** The label of the button that leads to the choice. */
  invitation: string;
  onChoose: () => void;
  /** Without this function, the choice cannot be changed. */
  onChange?: () => void;
}

/** Shows what the review is about, such as its restaurant. Until that is chosen, shows the button that leads there. */
export function ChoiceField({ heading, chosen, lines, invitation, onChoose, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <CustomText accessibilityRole="header" style={styles.heading}>
          {heading}
        </CustomText>
        {chosen && onChange && (
          <Pressable
            accessibilityLabel={`${t('app.change')}: ${heading}`}
            accessibilityRole="button"
            hitSlop={8}
            onPress={onChange}
            style={styles.change}
          >
            <CustomText style={styles.changeText}>{t('app.change')}</CustomText>
          </Pressable>
        )}
      </View>
      {chosen ? (
        <>
          <CustomText numberOfLines={lines} style={styles.name}>
            {chosen.name}
          </CustomText>
          {Boolean(chosen.details) && (
            <CustomText numberOfLines={1} style={styles.details}>
              {chosen.details}
            </CustomText>
          )}
        </>
      ) : (
        <FullWidthRoundButton onPress={onChoose} text={invitation} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4 },
  row: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  heading: {
    flexShrink: 1,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 16,
    lineHeight: 24,
    color: COLORS.liquorice.p100,
  },
  change: { paddingHorizontal: 12, paddingVertical: 4, backgroundColor: COLORS.liquorice.p30, borderRadius: 14 },
  changeText: { fontSize: 12, lineHeight: 20, color: COLORS.liquorice.p80 },
  name: { fontSize: 16, lineHeight: 22, color: COLORS.liquorice.p100 },
  details: { fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p70 },
});
