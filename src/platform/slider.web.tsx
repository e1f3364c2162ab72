/*
 * Draws the slider as an HTML range input. What differs between sliders, the colours and the
 * filled share, goes onto the input as CSS variables, which the shared `rules` read. Those style
 * WebKit and Firefox parts in separate blocks, since a browser drops a block whose selector it
 * does not know.
 */
import type { CSSProperties } from 'react';
import { View } from 'react-native';

import type { SliderProps } from './slider.types';

/** The browser's own control, which also works by keyboard. */
export function Slider({
  minimum,
  maximum,
  step,
  value,
  disabled,
  color,
  trackColor,
  onChange,
  accessibilityLabel,
  testID,
}: SliderProps) {
  // From 1 to 5, a value of 3 fills 50%. The maximum must be above the minimum, or this divides by
  // zero.
  const filledShare = (100 * (value - minimum)) / (maximum - minimum);
  const variables = { '--knob': disabled ? trackColor : color, '--track': trackColor, '--share': `${filledShare}%` };
  return (
    <View testID={testID}>
      <style href="slider" precedence="default">
        {rules}
      </style>
      <input
        aria-label={accessibilityLabel}
        className="slider"
        disabled={disabled}
        max={maximum}
        min={minimum}
        onChange={({ target }) => onChange(Number(target.value))}
        step={step}
        style={variables as CSSProperties}
        type="range"
        value={value}
      />
    </View>
  );
}

/**
 * The last stop, at 0, moves up to the end of the filled part, which gives a hard edge instead of
 * a blend.
 */
const track =
  'height: 4px; border-radius: 2px; background: linear-gradient(to right, var(--knob) var(--share), var(--track) 0);';
/**
 * The WebKit thumb is centred by a margin of (4 - 20) / 2 = -8px, so that margin depends on both
 * heights.
 */
const knob = 'width: 20px; height: 20px; border: 0; border-radius: 50%; background: var(--knob);';

/** Without these, browsers choose the colour of the track themselves, and some take a dark one. */
const rules = `
.slider { appearance: none; width: 100%; height: 44px; margin: 0; background: none; touch-action: pan-y; }
.slider::-webkit-slider-runnable-track { ${track} }
.slider::-moz-range-track { ${track} }
.slider::-webkit-slider-thumb { appearance: none; margin-top: -8px; ${knob} }
.slider::-moz-range-thumb { ${knob} }
`;
