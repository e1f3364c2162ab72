/*
 * A `Button` with round corners, which the caller's `style` can override.
 */
import { Button, type ButtonProps } from './Button';

export const RoundButton = ({ style, ...props }: ButtonProps) => (
  <Button {...props} style={[{ borderRadius: 24 }, style]} />
);
