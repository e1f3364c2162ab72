import { StyleSheet } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { markIn } from '@/i18n/joinWords';

interface Props {
  label: string;
  /** A text, or a list to join with commas. Nothing is shown if it is empty. */
  children: string | readonly string[] | undefined;
}

/** "Allergens: Tree Nuts, soy" */
export function DetailLine({ label, children = '' }: Props) {
  const { i18n } = useTranslation();
  const [first, ...others] = typeof children === 'string' ? [] : children;
  const text = typeof children === 'string' ? children : [capitalizeString(first), ...others].join(', ');
  if (!text) return null;
  return (
    <CustomText style={styles.line}>
      <CustomText style={styles.label}>{label}</CustomText>
      {markIn(i18n.language, ': ') + text}
    </CustomText>
  );
}

const styles = StyleSheet.create({
  line: { lineHeight: 20 },
  label: { fontFamily: FONTS.Montserrat[600] },
});
