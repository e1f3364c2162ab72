import { random } from '@/platform/random';

const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';
const alphabet = `${letters}0123456789!@#$%^&*()`;

/** A password that nobody has to remember. */
export const generatePassword = (length = 12): string =>
  Array.from(random.bytes(length), (byte) => alphabet[byte % alphabet.length]).join('');
