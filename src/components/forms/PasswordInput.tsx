import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EyeToggle } from './EyeToggle';
import { OutlinedInput, type OutlinedInputProps } from './OutlinedInput';

/** Hides what is typed until the eye at its end is pressed. */
export function PasswordInput(props: OutlinedInputProps) {
  const [isHidden, setIsHidden] = useState(true);
  return (
    <View>
      <OutlinedInput
        autoCapitalize="none"
        autoCorrect={false}
        contentStyle={styles.text}
        secureTextEntry={isHidden}
        textContentType="password"
        {...props}
      />
      <View style={styles.eye}>
        <EyeToggle mode={isHidden ? 'show' : 'hide'} onPress={() => setIsHidden(!isHidden)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  text: { marginRight: 42 },
  /** The kit leaves room for the label above its box. */
  eye: { position: 'absolute', top: 6, right: 14, bottom: 0, justifyContent: 'center' },
});
