import type { Copy } from '../../copy';
import { en } from '../en/en';

/** The Italian texts; English ones until they are written. */
export const it: Copy = en;
