/*
 * Heads a text field with its title and, if there is a minimum length, a hint about it. The parent
 * passes the current text on each change, and the tick is worked out from it on every render, so
 * the component keeps no state.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { CheckIcon } from '@/components/icons/CheckIcon';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  placeholder?: string;
  plainText: string;
  /** With 0, any text will do. */
  minimumCharacters: number;
}

/** The title of a text field, how long the text has to be, and a tick once it is. */
export function CharacterCountLabel({ placeholder, plainText, minimumCharacters }: Props) {
  const { t } = useTranslation();
  // Guards both the hint and the tick. Without it a minimum of 0 would show a tick beside an empty
  // field.
  const hasMinimum = minimumCharacters > 0;
  return (
    <View style={styles.label}>
      <View style={styles.row}>
        <CustomText style={styles.title}>{placeholder}</CustomText>
        {hasMinimum && plainText.trimEnd().length >= minimumCharacters && (
          <CheckIcon color={COLORS.ocean.p100} height={14} testID="enough-characters" width={14} />
        )}
      </View>
      {hasMinimum && (
        <CustomText style={styles.minimum}>
          {t('post.reviewRate.minChar', { minimum: String(minimumCharacters) })}
        </CustomText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { paddingBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: {
    flexShrink: 1,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 16,
    lineHeight: 24,
    color: COLORS.liquorice.p100,
  },
  minimum: { fontSize: 12 },
});
