/** The posts that stand in open forms, also in those below others and in other tabs. */
const open = new Set<{ key: string }>();

export const isInOpenForm = (key: string): boolean => [...open].some((post) => post.key === key);

/** Answers how to forget it again. */
export function noteOpenForm(key: string): () => void {
  const post = { key };
  open.add(post);
  return () => void open.delete(post);
}
