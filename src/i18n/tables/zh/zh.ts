import type { Copy } from '../../copy';
import { en } from '../en/en';

/** The Chinese texts; English ones until they are written. */
export const zh: Copy = en;
