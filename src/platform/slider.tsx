import NativeSlider from '@react-native-community/slider';

import type { SliderProps } from './slider.types';

/** A value that is chosen with a finger. Screen readers move it without ever letting go. */
export const Slider = ({ minimum, maximum, color, trackColor, onChange, ...props }: SliderProps) => (
  <NativeSlider
    {...props}
    maximumTrackTintColor={trackColor}
    maximumValue={maximum}
    minimumTrackTintColor={color}
    minimumValue={minimum}
    onSlidingComplete={onChange}
    onValueChange={onChange}
    style={{ width: '100%', height: 44 }}
    tapToSeek
    thumbTintColor={color}
  />
);
