import { readFileSync } from 'node:fs';
import path from 'node:path';

import { addressOf } from '../site/addresses';
import type { World } from '../world/World';

/** The address of the page to which "dish/Tempeh rendang" refers, on the web site and in the app. */
function addressNamed(world: World, kind: string, name: string): string {
  const { brands, collections, dishes, products, restaurants } = world;
  switch (kind) {
    case 'brand':
      return addressOf(world, kind, brands.named(name));
    case 'collection':
      return addressOf(world, kind, collections.named(name));
    case 'dish':
      return addressOf(world, kind, dishes.named(name));
    case 'product':
      return addressOf(world, kind, products.named(name));
    case 'restaurant':
      return addressOf(world, kind, restaurants.named(name));
    default:
      return `${kind}s/${name}`;
  }
}

const texts = new Map<string, string>();

/** The text of an article that has a file of its own. `{dish/Name}` in it stands for that record's address. */
export function articleText(world: World, slug: string): string {
  const known = texts.get(slug);
  if (known !== undefined) return known;
  const file = readFileSync(path.join(__dirname, 'articles', `${slug}.md`), 'utf8');
  const text = file.replace(/\{(\w+)\/([^}]+)\}/g, (_, kind: string, name: string) => `/${addressNamed(world, kind, name)}`);
  texts.set(slug, text);
  return text;
}
