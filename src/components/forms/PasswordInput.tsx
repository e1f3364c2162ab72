import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EyeToggle } from './EyeToggle';
import { OutlinedInput, type OutlinedInputProps } from './OutlinedInput';

/** A field that hides what is typed until somebody presses the eye at its right end. */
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
  // Centres the eye in the box of the field. The label needs 6 points above the box.
  eye: { position: 'absolute', top: 6, right: 14, bottom: 0, justifyContent: 'center' },
});
