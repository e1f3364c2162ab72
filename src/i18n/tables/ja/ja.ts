import type { Copy } from '../../copy';
import { en } from '../en/en';

/** The Japanese texts; English ones until they are written. */
export const ja: Copy = en;
