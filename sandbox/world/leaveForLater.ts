/** Leaves out some of the records until one of their tables is asked for more than is there. */
export function leaveForLater(tables: { postpone(addRest: () => void): void }[], add: () => void): void {
  let isThere = false;
  const addRest = () => {
    if (isThere) return;
    isThere = true;
    add();
  };
  for (const table of tables) table.postpone(addRest);
}
