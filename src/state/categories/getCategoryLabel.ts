import type { CategoryRecord } from '../records/category';

/** A category in the reader's language, or else in English. */
export const getCategoryLabel = ({ label, title }: CategoryRecord, language: string): string =>
  label?.[language] || label?.en || title;
