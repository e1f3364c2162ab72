/** A copy of the list with one of its items at another index. An item that is not in the list is ignored. */
export function moved<Item>(items: readonly Item[], item: Item, to: number): Item[] {
  const others = items.filter((other) => other !== item);
  return others.length === items.length ? others : [...others.slice(0, to), item, ...others.slice(to)];
}
