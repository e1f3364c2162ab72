/*
 * Joins a question to a text input and gives the input the question as its accessibility label,
 * since the visible label is a separate element. The text itself is held by the caller: value,
 * placeholder and onChangeText go to the input unchanged.
 */
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { SharedTextInput } from '@/components/forms/SharedTextInput';

import { Question } from './Question';

/**
 * isLong changes several things together: the input takes several lines, is at least 100 high
 * instead of 48, starts its text at the top and drops the "done" key.
 */
interface Props {
  question: string;
  placeholder: string;
  value: string | undefined;
  onChangeText: (text: string) => void;
  /** Whether the answer may have several paragraphs. */
  isLong?: boolean;
}

/** A question with a text field. */
export const WrittenAnswer = ({ question, isLong = false, ...input }: Props) => (
  <Question label={question}>
    <SharedTextInput
      accessibilityLabel={question}
      clearButtonMode="while-editing"
      multiline={isLong}
      returnKeyType={isLong ? undefined : 'done'}
      style={[styles.input, isLong && styles.area]}
      textAlignVertical={isLong ? 'top' : 'center'}
      {...input}
    />
  </Question>
);

const styles = StyleSheet.create({
  input: { minHeight: 48, padding: 12, borderColor: COLORS.liquorice.p50, borderRadius: 8, borderWidth: 1 },
  area: { minHeight: 100 },
});
