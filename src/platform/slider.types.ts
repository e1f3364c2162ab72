export interface SliderProps {
  value: number;
  minimum: number;
  maximum: number;
  step: number;
  disabled?: boolean;
  /** Called with every step while the slider moves. */
  onChange: (value: number) => void;
  color: string;
  /** Of the part that is still to be filled. */
  trackColor: string;
  accessibilityLabel: string;
  testID?: string;
}
