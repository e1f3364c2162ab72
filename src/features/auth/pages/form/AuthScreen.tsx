import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppTheme } from '@/app/theme';
import { FormScroll } from '@/components/forms/FormScroll';

interface Props {
  /** The banner, which scrolls away to make room for the keyboard. */
  header: ReactNode;
  children: ReactNode;
}

/** The frame of the sign-up screens; a tap outside the fields closes the keyboard. */
export function AuthScreen({ header, children }: Props) {
  const { colors } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { backgroundColor: colors.surface }]}>
      <StatusBar backgroundColor={colors.accent} barStyle="light-content" hidden={false} />
      <View style={{ height: top, backgroundColor: colors.accent }} />
      <FormScroll bounces={false} keyboardDismissMode="none">
        {header}
        <View style={[styles.form, { paddingBottom: 24 + bottom }]}>{children}</View>
      </FormScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { paddingTop: 24, paddingHorizontal: 16 },
});
