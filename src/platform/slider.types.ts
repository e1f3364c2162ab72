export interface SliderProps {
  value: number;
  minimum: number;
  maximum: number;
  step: number;
  disabled?: boolean;
  /** Hears of every step on the way. */
  onChange: (value: number) => void;
  color: string;
  /** Of the part behind the knob. */
  trackColor: string;
  accessibilityLabel: string;
  testID?: string;
}
