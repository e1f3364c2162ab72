import type { Chance } from '../../media/chance';

/** Both ids of a record that a rule made. Cheaper than those of hand-written ones, of which there are few. */
export function idsFrom(chance: Chance): { _id: string; slugId: string } {
  const digits = () => Math.floor(chance.next() * 2 ** 32).toString(16).padStart(8, '0');
  return { _id: digits() + digits() + digits(), slugId: String(Math.floor(chance.between(10_000_000, 100_000_000))) };
}

export const upperFirst = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Makes something when it is first wanted, and once for all sandboxes: what it is made from is the same in each. */
export function once<Value, Given extends unknown[]>(make: (...given: Given) => Value): (...given: Given) => Value {
  let made: { value: Value } | undefined;
  return (...given) => (made ??= { value: make(...given) }).value;
}

export const listOf = (text = ''): string[] => text.split(',').filter(Boolean);
