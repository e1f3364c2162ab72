/** Those who were poked on their pages, then those poked in reviews; nobody without a list of the former. */
export const pokedIds = (onPages: string[] | undefined, inReviews: string[] = []): string[] =>
  onPages ? [...onPages, ...inReviews.filter((id) => !onPages.includes(id))] : [];
