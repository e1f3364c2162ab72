import type { Chance } from '../../media/chance';

/** Both ids of a generated record. Faster than `idOf`, which hashes the names of the few hand-written ones. */
export function idsFrom(chance: Chance): { _id: string; slugId: string } {
  const digits = () => Math.floor(chance.next() * 2 ** 32).toString(16).padStart(8, '0');
  return { _id: digits() + digits() + digits(), slugId: String(Math.floor(chance.between(10_000_000, 100_000_000))) };
}

export const upperFirst = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Makes a value when it is first needed, and only once: all sandboxes share it. */
export function once<Value, Given extends unknown[]>(make: (...given: Given) => Value): (...given: Given) => Value {
  let made: { value: Value } | undefined;
  return (...given) => (made ??= { value: make(...given) }).value;
}

export const listOf = (text = ''): string[] => text.split(',').filter(Boolean);
