/** White drawings vanish on the app's white ground; icons ask this and draw a grey outline instead. */
export const isItWhite = (color: string): boolean =>
  color === 'white' || ['#fff', '#ffffff'].includes(color.toLowerCase());
