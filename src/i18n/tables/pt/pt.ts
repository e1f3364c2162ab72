import type { Copy } from '../../copy';
import { en } from '../en/en';

/** The Portuguese texts; English ones until they are written. */
export const pt: Copy = en;
