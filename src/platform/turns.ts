/** Runs tasks one after the other, whatever becomes of the one before. */
export function makeTurns() {
  let last: Promise<unknown> = Promise.resolve();

  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const turn = last.then(task, task);
    last = turn;
    return turn;
  };
}
