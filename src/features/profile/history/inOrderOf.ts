/** Answers come in the server's own order. What was deleted since is left out. */
export const inOrderOf = <Row extends { _id: string }>(ids: readonly string[], rows: readonly Row[]): Row[] =>
  ids.flatMap((id) => rows.find(({ _id }) => _id === id) ?? []);
