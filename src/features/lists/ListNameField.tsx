import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { withinLimit } from '@/app/utils/characters';
import { CustomText } from '@/components/CustomText';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { useTranslation } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/textKeys';

import { NAME_LIMIT } from './findNameProblem';

interface Props {
  label: string;
  placeholder: string;
  value: string;
  onChange: (name: string) => void;
  /** What is wrong with the name. */
  problem?: TextKey;
  isMultiline?: boolean;
}

/** The field for the name of a list, with a count of its characters. */
export function ListNameField({ label, placeholder, value, onChange, problem, isMultiline = false }: Props) {
  const { t } = useTranslation();
  return (
    <View>
      <View style={styles.labels}>
        <CustomText style={styles.label}>{label}</CustomText>
        <CustomText style={styles.count}>{`${value.length}/${NAME_LIMIT}`}</CustomText>
      </View>
      <SharedTextInput
        accessibilityLabel={label}
        multiline={isMultiline}
        // The field may have several lines, but a name has only one.
        onChangeText={(text) => onChange(withinLimit(text.replaceAll('\n', ' '), NAME_LIMIT))}
        placeholder={placeholder}
        style={styles.input}
        value={value}
      />
      <ErrorLine style={styles.problem}>{problem && t(problem)}</ErrorLine>
    </View>
  );
}

const styles = StyleSheet.create({
  labels: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12, marginBottom: 8 },
  label: { flexShrink: 1, fontFamily: FONTS.Montserrat[600] },
  count: { fontSize: 12, color: COLORS.liquorice.p70 },
  problem: { color: config.colors.action },
  input: { minHeight: 48, padding: 12, borderColor: COLORS.liquorice.p50, borderRadius: 8, borderWidth: 1 },
});
