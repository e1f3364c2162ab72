let changes = 0;

/** The server has accepted a change of a collection or of its entries. */
export const noteChange = (): void => {
  changes += 1;
};

/** An answer that was on its way while something changed may not know of it: then it is asked for again. */
export async function readUnchanged<Answer>(read: () => Promise<Answer>): Promise<Answer> {
  for (;;) {
    const before = changes;
    const answer = await read();
    if (changes === before) return answer;
  }
}
