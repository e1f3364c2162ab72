import { useState } from 'react';
import { TextInput } from 'react-native-paper';

import { COLORS } from '@/app/constants/colors';
import { useTranslation } from '@/i18n/i18n';

import { OutlinedInput, type OutlinedInputProps } from './OutlinedInput';

/** Hides what is typed until the eye at its end is pressed. */
export function PasswordInput(props: OutlinedInputProps) {
  const { t } = useTranslation('signUp');
  const [isHidden, setIsHidden] = useState(true);
  return (
    <OutlinedInput
      autoCapitalize="none"
      autoCorrect={false}
      right={
        <TextInput.Icon
          accessibilityLabel={t(isHidden ? 'show' : 'hide')}
          color={COLORS.liquorice.p70}
          forceTextInputFocus={false}
          icon={isHidden ? 'eye' : 'eye-off'}
          onPress={() => setIsHidden(!isHidden)}
        />
      }
      secureTextEntry={isHidden}
      textContentType="password"
      {...props}
    />
  );
}
