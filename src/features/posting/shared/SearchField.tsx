/*
 * Gives SharedTextInput the settings that suit typing a name, such as no automatic capitals or
 * corrections. The caller's other props are spread last, so they override these defaults.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { SharedTextInput } from '@/components/forms/SharedTextInput';

/**
 * A style passed by the caller would replace the field's own whole, because of that spread, so the
 * type forbids it.
 */
interface Props extends Omit<ComponentProps<typeof SharedTextInput>, 'style'> {
  /** Also shown as the placeholder. */
  label: string;
}

/** A search field for names. */
export const SearchField = ({ label, ...props }: Props) => (
  <SharedTextInput
    accessibilityLabel={label}
    autoCapitalize="none"
    autoCorrect={false}
    placeholder={label}
    returnKeyType="search"
    spellCheck={false}
    style={styles.field}
    submitBehavior="blurAndSubmit"
    {...props}
  />
);

const styles = StyleSheet.create({
  field: {
    height: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLORS.liquorice.p50,
    borderRadius: 8,
  },
});
