/** Icons ask this, since white lines would not show on the app's white background. */
export const isItWhite = (color: string): boolean =>
  color === 'white' || ['#fff', '#ffffff'].includes(color.toLowerCase());
