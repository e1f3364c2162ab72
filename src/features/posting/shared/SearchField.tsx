import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { SharedTextInput } from '@/components/forms/SharedTextInput';

interface Props extends Omit<ComponentProps<typeof SharedTextInput>, 'style'> {
  /** Also shown as the placeholder. */
  label: string;
}

/** A search field for names. */
export const SearchField = ({ label, ...props }: Props) => (
  <View style={styles.box}>
    <FontAwesome color={COLORS.liquorice.p60} name="search" size={16} />
    <SharedTextInput
      accessibilityLabel={label}
      autoCapitalize="none"
      autoCorrect={false}
      clearButtonMode="while-editing"
      placeholder={label}
      returnKeyType="search"
      spellCheck={false}
      style={styles.field}
      submitBehavior="blurAndSubmit"
      {...props}
    />
  </View>
);

const styles = StyleSheet.create({
  box: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLORS.liquorice.p50,
    borderRadius: 8,
  },
  field: { flex: 1, height: '100%' },
});
