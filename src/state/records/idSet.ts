/** A set of ids, such as those of all who like something, with the latest one last. */
type Ids = readonly string[] | undefined;

export const withoutId = (ids: Ids = [], id: string): string[] => ids.filter((one) => one !== id);

export const withId = (ids: Ids, id: string): string[] => [...withoutId(ids, id), id];
