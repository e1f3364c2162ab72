/** The ids of businesses poked on their pages, then of those poked in reviews. Empty if the first list is missing. */
export const pokedIds = (onPages: string[] | undefined, inReviews: string[] = []): string[] =>
  onPages ? [...onPages, ...inReviews.filter((id) => !onPages.includes(id))] : [];
