export interface SliderProps {
  value: number;
  minimum: number;
  maximum: number;
  step: number;
  disabled?: boolean;
  /** Called with every step while the slider moves. */
  onChange: (value: number) => void;
  color: string;
  /** The colour of the part that is not filled. */
  trackColor: string;
  accessibilityLabel: string;
  testID?: string;
}
