import type { ComponentProps } from 'react';
import { TouchableHighlight, type ViewStyle } from 'react-native';

interface Props extends Omit<ComponentProps<typeof TouchableHighlight>, 'style'> {
  style?: ViewStyle;
}

/** A pressable area around one child, without any visual feedback. */
export function CustomTouchableHighlight({ style, children, ...props }: Props) {
  return (
    <TouchableHighlight {...props} style={{ ...style }} underlayColor="transparent">
      {/* `TouchableHighlight` needs exactly one child. */}
      {children ?? <></>}
    </TouchableHighlight>
  );
}
