/** Returns a function that runs tasks one after the other. If one fails, the next still runs. */
export function makeTurns() {
  let last: Promise<unknown> = Promise.resolve();

  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const result = last.then(task, task);
    last = result;
    return result;
  };
}
