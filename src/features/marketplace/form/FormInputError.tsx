import { get, useFormState, type FieldPath, type FieldValues, type UseFormReturn } from 'react-hook-form';
import type { StyleProp, TextStyle } from 'react-native';

import { InputError } from './InputError';

interface Props<Values extends FieldValues> {
  form: Pick<UseFormReturn<Values>, 'control'>;
  name: FieldPath<Values>;
  style?: StyleProp<TextStyle>;
}

/** The message of a field, or those of all fields inside it. */
function messagesOf(error: unknown): string[] {
  if (typeof error !== 'object' || error === null) return [];
  const { message } = error as { message?: unknown };
  return typeof message === 'string' ? [message] : Object.values(error).flatMap(messagesOf);
}

/** The errors of a field, once it was touched or the form was submitted. */
export function FormInputError<Values extends FieldValues>({ form: { control }, name, style }: Props<Values>) {
  // react-hook-form changes these objects in place, so memoised values would never update.
  'use no memo';
  const { errors, touchedFields, isSubmitted } = useFormState({ control, name });
  const isDue = isSubmitted || Boolean(get(touchedFields, name));
  return isDue && <InputError style={style} text={messagesOf(get(errors, name)).join('\n')} />;
}
