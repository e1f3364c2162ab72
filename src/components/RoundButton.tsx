import { Button, type ButtonProps } from './Button';

/** The standard button with round ends. */
export const RoundButton = ({ style, ...props }: ButtonProps) => (
  <Button {...props} style={[{ borderRadius: 24 }, style]} />
);
