import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { ErrorLine } from '@/components/forms/ErrorLine';

interface Props {
  children: string;
  style: StyleProp<TextStyle>;
}

/** An error line that takes no room while it is empty. It stays mounted, so that screen readers announce a new text. */
export function Message({ children, style }: Props) {
  return <ErrorLine style={[styles.message, children ? style : styles.empty]}>{children}</ErrorLine>;
}

const styles = StyleSheet.create({
  message: { minHeight: 0, paddingHorizontal: 0 },
  empty: { height: 0, paddingTop: 0 },
});
