import { get, useFormState, type FieldPath, type FieldValues, type UseFormReturn } from 'react-hook-form';
import type { StyleProp, TextStyle } from 'react-native';

import { InputError } from './InputError';

interface Props<Values extends FieldValues> {
  form: Pick<UseFormReturn<Values>, 'control'>;
  name: FieldPath<Values>;
  style?: StyleProp<TextStyle>;
}

/** A field that holds others has an error for each of them. */
function messagesOf(error: unknown): string[] {
  if (typeof error !== 'object' || error === null) return [];
  const { message } = error as { message?: unknown };
  return typeof message === 'string' ? [message] : Object.values(error).flatMap(messagesOf);
}

/** What is wrong with a field, once somebody has been there or has tried to send the form. */
export function FormInputError<Values extends FieldValues>({ form: { control }, name, style }: Props<Values>) {
  // The form library changes these objects in place: what the compiler remembers of them would stay as it was.
  'use no memo';
  const { errors, touchedFields, isSubmitted } = useFormState({ control, name });
  const isDue = isSubmitted || Boolean(get(touchedFields, name));
  return isDue && <InputError style={style} text={messagesOf(get(errors, name)).join('\n')} />;
}
