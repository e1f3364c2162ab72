import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { SharedTextInput } from '@/components/forms/SharedTextInput';

import { Question } from './Question';

interface Props {
  question: string;
  placeholder: string;
  value: string | undefined;
  onChangeText: (text: string) => void;
  multiline?: boolean;
}

/** A question that is answered in words. */
export const WrittenAnswer = ({ question, multiline = false, ...input }: Props) => (
  <Question label={question}>
    <SharedTextInput
      accessibilityLabel={question}
      clearButtonMode="while-editing"
      multiline={multiline}
      returnKeyType={multiline ? undefined : 'done'}
      style={[styles.input, multiline && styles.area]}
      textAlignVertical={multiline ? 'top' : 'center'}
      {...input}
    />
  </Question>
);

const styles = StyleSheet.create({
  input: { minHeight: 48, padding: 12, borderColor: COLORS.liquorice.p50, borderRadius: 8, borderWidth: 1 },
  area: { minHeight: 100 },
});
