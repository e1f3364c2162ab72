/** Puts the server's rows into the order of the ids. Records that were deleted since are left out. */
export const inOrderOf = <Row extends { _id: string }>(ids: readonly string[], rows: readonly Row[]): Row[] =>
  ids.flatMap((id) => rows.find(({ _id }) => _id === id) ?? []);
