import { random } from '@/platform/random';

const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';
const alphabet = `${letters}0123456789!@#$%^&*()`;

/** For an account whose owner never types a password. */
export const generatePassword = (length = 12): string =>
  Array.from(random.bytes(length), (byte) => alphabet[byte % alphabet.length]).join('');
