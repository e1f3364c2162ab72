/** White icons would not show on the app's white background: they ask this, and draw grey lines instead. */
export const isItWhite = (color: string): boolean =>
  color === 'white' || ['#fff', '#ffffff'].includes(color.toLowerCase());
