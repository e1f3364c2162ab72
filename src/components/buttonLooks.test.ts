import { type ButtonLook, buttonLooks } from './buttonLooks';

/** The relative luminance of a colour, as in the contrast rules of WCAG. */
function lightOf(colour: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const share = parseInt(colour.slice(start, start + 2), 16) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

test.each<ButtonLook>(['disabled', 'unready', 'faint'])(
  'the label of a button that is %s has enough contrast',
  (name) => {
    const { container, label } = buttonLooks[name];
    expect((lightOf(container) + 0.05) / (lightOf(label) + 0.05)).toBeGreaterThan(4.5);
  },
);
