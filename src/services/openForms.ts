/** By the forms in which they are written, also those below others and in other tabs. */
const drafts = new Map<object, string>();

/** Whoever has a draft in front of them finishes it there, and nobody else does anything with it meanwhile. */
export function standInForm(key: string): () => void {
  const form = {};
  drafts.set(form, key);
  return () => void drafts.delete(form);
}

export const isInForm = (key: string): boolean => [...drafts.values()].includes(key);
