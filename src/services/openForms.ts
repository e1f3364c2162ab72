/*
 * The app finishes unsent posts and comments in the background, and reminds their member of them. While one is open in
 * a form, only that form may send it. So every open form is noted here.
 */

/** The key of the draft in each open form, also of forms below others and in other tabs. */
const drafts = new Map<object, string>();

/** Marks a draft as open in a form until the returned function is called. Meanwhile nothing else sends or offers it. */
export function markOpenInForm(key: string): () => void {
  const form = {};
  drafts.set(form, key);
  return () => void drafts.delete(form);
}

export const isInForm = (key: string): boolean => [...drafts.values()].includes(key);
