/** The list with one of its items in another place. */
export function moved<Item>(items: readonly Item[], item: Item, to: number): Item[] {
  const others = items.filter((other) => other !== item);
  return others.length === items.length ? others : [...others.slice(0, to), item, ...others.slice(to)];
}
