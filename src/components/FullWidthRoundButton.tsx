import type { ButtonProps } from './Button';
import { RoundButton } from './RoundButton';

/** A round button as wide as its parent; always of the normal size. */
export const FullWidthRoundButton = ({
  type,
  text,
  onPress,
  style,
}: Pick<ButtonProps, 'type' | 'text' | 'onPress' | 'style'>) => (
  <RoundButton onPress={onPress} style={[{ width: '100%' }, style]} text={text} type={type} />
);
