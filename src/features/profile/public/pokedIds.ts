/**
 * The ids of businesses that a member has poked, which means asked for more vegan choices: first those poked on their
 * pages, then those poked in reviews. Empty if the first list is missing.
 */
export const pokedIds = (onPages: string[] | undefined, inReviews: string[] = []): string[] =>
  onPages ? [...onPages, ...inReviews.filter((id) => !onPages.includes(id))] : [];
