/** Who likes or follows something, or what somebody does: ids, each once, the latest last. */
type Ids = readonly string[] | undefined;

export const withoutId = (ids: Ids = [], id: string): string[] => ids.filter((one) => one !== id);

export const withId = (ids: Ids, id: string): string[] => [...withoutId(ids, id), id];
