import { farmAnimals, positiveAdjectives } from './friendlyWords';

const oneOf = (words: readonly string[]): string => words[Math.floor(Math.random() * words.length)] ?? '';

const generateConcatenatedString = (first: readonly string[], second: readonly string[]): string =>
  oneOf(first) + oneOf(second);

const generateRandomTwoDigitString = (): string => String(Math.floor(Math.random() * 100)).padStart(2, '0');

/** A friendly name such as "happyotter07"; empty when chance brought only names that are too long. */
export function generateUsername(maxLength = 20, maxTries = 5): string {
  for (let tries = 0; tries < maxTries; tries += 1) {
    const name = generateConcatenatedString(positiveAdjectives, farmAnimals) + generateRandomTwoDigitString();
    if (name.length <= maxLength) return name;
  }
  return '';
}
