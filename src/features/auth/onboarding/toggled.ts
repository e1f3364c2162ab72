/** The list without the entry, or with it at the end. */
export const toggled = (list: string[], entry: string): string[] =>
  list.includes(entry) ? list.filter((one) => one !== entry) : [...list, entry];
