import { Refusal } from './Refusal';

/** Adds an id to a list, or removes it, as a body like `{ brand: id, type: "add" }` asks for. */
export function changedList(ids: readonly string[], id: unknown, type: unknown): string[] {
  if (typeof id !== 'string' || !id) throw new Refusal(400, 'It is missing what to add or remove');
  if (type !== 'add' && type !== 'remove') throw new Refusal(400, 'The type is "add" or "remove"');
  return ids.filter((one) => one !== id).concat(type === 'add' ? id : []);
}
