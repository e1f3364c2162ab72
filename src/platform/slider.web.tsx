import { View } from 'react-native';

import type { SliderProps } from './slider.types';

/** The browser's own control, which also knows the keyboard. */
export const Slider = ({
  minimum,
  maximum,
  step,
  value,
  disabled,
  color,
  onSlide,
  onEnd,
  accessibilityLabel,
  testID,
}: SliderProps) => (
  <View testID={testID}>
    <input
      aria-label={accessibilityLabel}
      disabled={disabled}
      max={maximum}
      min={minimum}
      onChange={({ target }) => {
        onSlide(Number(target.value));
        onEnd(Number(target.value));
      }}
      step={step}
      style={{ width: '100%', height: 44, margin: 0, accentColor: color, touchAction: 'pan-y' }}
      type="range"
      value={value}
    />
  </View>
);
