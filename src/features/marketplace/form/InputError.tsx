import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { ErrorLine } from '@/components/forms/ErrorLine';

interface Props {
  text?: string;
  style?: StyleProp<TextStyle>;
}

/** An error message in one of the marketplace's forms. */
export const InputError = ({ text, style }: Props) =>
  text ? <ErrorLine style={[styles.line, style]}>{text}</ErrorLine> : null;

const styles = StyleSheet.create({ line: { marginBottom: 0, paddingHorizontal: 0, fontSize: 13, lineHeight: 18 } });
