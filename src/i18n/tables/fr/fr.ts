import type { Copy } from '../../copy';
import { en } from '../en/en';

/** The French texts; English ones until they are written. */
export const fr: Copy = en;
