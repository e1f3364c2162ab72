import type { LanguageCode } from './languageCodes';
import { en } from './tables/en/en';
import { es } from './tables/es/es';
import { fr } from './tables/fr/fr';
import { it } from './tables/it/it';
import { ja } from './tables/ja/ja';
import { pt } from './tables/pt/pt';
import { zh } from './tables/zh/zh';

/** What every table holds: the keys of the English one, each with a text of its own. */
export type Copy = typeof en;

export const COPY: Record<LanguageCode, Copy> = { en, es, fr, it, pt, ja, zh };
