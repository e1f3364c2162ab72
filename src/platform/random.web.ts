import type { Random } from './random.types';

const bytes = (count: number) => crypto.getRandomValues(new Uint8Array(count));

/** Builds the UUID itself, since browsers offer `randomUUID` only to pages that were loaded over HTTPS. */
function uuid() {
  const values = bytes(16);
  values[6] = (values[6]! & 0x0f) | 0x40;
  values[8] = (values[8]! & 0x3f) | 0x80;
  const hex = Array.from(values, (value) => value.toString(16).padStart(2, '0')).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');
}

export const random: Random = { uuid, bytes };
