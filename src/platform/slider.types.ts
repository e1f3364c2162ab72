export interface SliderProps {
  value: number;
  minimum: number;
  maximum: number;
  step: number;
  disabled?: boolean;
  /** Hears of every step on the way. */
  onSlide: (value: number) => void;
  /** Hears where the finger let go. */
  onEnd: (value: number) => void;
  color: string;
  /** Of the part behind the knob. */
  trackColor: string;
  accessibilityLabel: string;
  testID?: string;
}
