/** Reviews whose photos stand side by side. */
export interface PhotoRowIds {
  _id: string;
  reviewIds: readonly string[];
  /** The first row has a large photo and two small ones. */
  isFirst: boolean;
  /** The index of the row's first photo in its list. The first row is not counted: the second starts from 0 again. */
  firstIndex: number;
}

/** A member's reviews, three in a row. A row keeps its id while it fills. */
export const photoRows = (reviewIds: readonly string[]): PhotoRowIds[] =>
  Array.from({ length: Math.ceil(reviewIds.length / 3) }, (_, row) => ({
    _id: `photos ${reviewIds[row * 3]}`,
    reviewIds: reviewIds.slice(row * 3, row * 3 + 3),
    isFirst: row === 0,
    firstIndex: Math.max(0, row - 1) * 3,
  }));
