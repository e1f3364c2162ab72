/*
 * Draws one line of text for each entry in a form's errors and has screen readers announce the
 * whole block as a single alert. The values are typed unknown, so each one is turned into a string
 * first.
 */
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { ErrorLine } from '@/components/forms/ErrorLine';

interface Props {
  /** The error messages of a form, by field. */
  errors: Record<string, unknown> | undefined;
}

/** Shows the errors of a form. */
export function Errors({ errors = {} }: Props) {
  const messages = Object.entries(errors);
  // Without this, a form that has no errors would show an empty padded box.
  if (messages.length === 0) return null;
  return (
    <View accessibilityRole="alert" accessible style={styles.block}>
      {messages.map(([field, message]) => (
        <ErrorLine key={field} style={styles.line}>
          {String(message)}
        </ErrorLine>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4, padding: 12, backgroundColor: config.colors.action },
  line: {
    marginBottom: 0,
    paddingTop: 0,
    paddingHorizontal: 0,
    fontSize: 14,
    lineHeight: 20,
    color: config.colors.white,
  },
});
