import { COLORS } from '@/app/constants/colors';

import { isItWhite } from '../isItWhite';

/** The colour for the lines of an icon. White lines would not show on the app's white background, so they are grey. */
export const greyIfWhite = (color: string): string => (isItWhite(color) ? COLORS.grey.p80 : color);
