/** One sentence of several texts. Chinese and Japanese have no blanks between their words. */
export const joinWords = (...texts: string[]): string =>
  texts.join(' ').replace(/([\u2e80-\uffef]) (?=[\u2e80-\uffef])/g, '$1');
