import type { Copy } from '../../copy';
import { en } from '../en/en';

/** The Spanish texts; English ones until they are written. */
export const es: Copy = en;
