/** Another record, or only its id: the server fills in some records, and sends only the ids of others. */
export type Reference<Entity> = Entity | string;

export const referencedId = (reference: Reference<{ _id?: string }> | null | undefined): string | undefined =>
  typeof reference === 'string' ? reference : reference?._id;

/** The record itself, when the server filled it in. */
export const referencedRecord = <Entity extends object>(
  reference: Reference<Entity> | null | undefined,
): Entity | undefined => (reference && typeof reference === 'object' ? reference : undefined);
