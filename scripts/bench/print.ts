/** One line of a table of measurements. */
export const print = (...cells: string[]): void => console.log(cells.map((cell) => cell.padStart(18)).join(''));
