import NativeSlider from '@react-native-community/slider';

import type { SliderProps } from './slider.types';

/** Listens to both callbacks, since screen readers change the value without ever completing a slide. */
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
