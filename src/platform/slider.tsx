import NativeSlider from '@react-native-community/slider';

import type { SliderProps } from './slider.types';

/** A value that is chosen with a finger. What is given as `value` while it slides would pull the knob back. */
export const Slider = ({ minimum, maximum, color, trackColor, onSlide, onEnd, ...props }: SliderProps) => (
  <NativeSlider
    {...props}
    maximumTrackTintColor={trackColor}
    maximumValue={maximum}
    minimumTrackTintColor={color}
    minimumValue={minimum}
    onSlidingComplete={onEnd}
    onValueChange={onSlide}
    style={{ width: '100%', height: 44 }}
    tapToSeek
    thumbTintColor={color}
  />
);
