/*
 * Gives the shared text input a border and a minimum height, and passes the other props on
 * unchanged.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { SharedTextInput } from '@/components/forms/SharedTextInput';

/** A text field with a border. */
export const TextField = ({ style, ...props }: ComponentProps<typeof SharedTextInput>) => (
  <SharedTextInput {...props} style={[styles.field, style]} />
);

/**
 * The caller's style follows these in the list, so it wins where both set a value.
 */
const styles = StyleSheet.create({
  field: {
    minHeight: 44,
    paddingHorizontal: 12,
    borderColor: COLORS.liquorice.p50,
    borderRadius: 4,
    borderWidth: 1,
    fontSize: 14,
  },
});
