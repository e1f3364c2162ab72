import { StyleSheet } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';

interface Props {
  label: string;
  /** A text, or a list whose first entry begins the sentence; nothing is shown of an empty one. */
  children: string | readonly string[] | undefined;
}

/** "Allergens: Tree Nuts, soy" */
export function DetailLine({ label, children = '' }: Props) {
  const [first, ...others] = typeof children === 'string' ? [] : children;
  const text = typeof children === 'string' ? children : [capitalizeString(first), ...others].join(', ');
  if (!text) return null;
  return (
    <CustomText style={styles.line}>
      <CustomText style={styles.label}>{label}</CustomText>: {text}
    </CustomText>
  );
}

const styles = StyleSheet.create({
  line: { lineHeight: 20 },
  label: { fontFamily: FONTS.Montserrat[600] },
});
