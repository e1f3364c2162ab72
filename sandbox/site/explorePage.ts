import { html } from 'hono/html';

import type { SandboxContext } from '../frame/viewer';
import { brandRecord, productRecord } from '../records/goods';
import { dishRecord } from '../records/places';
import type { World } from '../world/World';
import { type Card, drawCard, drawChips, locateIcon, restaurantCards, slug } from './cards';
import { sitePage } from './sitePage';
import { wordsIn, type Words } from './words';

/** What the explore page shows, by section, in the order of its chips. */
function exploreCards(world: World): [section: keyof Words, cards: Card[]][] {
  const { dishes, products, brands, collections, articles, hashtags, people } = world;
  return [
    ['restaurants', restaurantCards(world)],
    [
      'dishes',
      dishes.filter(({ isActive }) => isActive).map((row) => {
        const record = dishRecord(world, row);
        return { path: `dishes/${slug(record, 'dish')}`, picture: row.image, name: row.name, about: record.restaurantNames?.[0] };
      }),
    ],
    [
      'products',
      [...products].map((row) => {
        const record = productRecord(world, row);
        return { path: `products/${slug(record, 'product')}`, picture: row.image, name: row.name, about: record.brand?.name };
      }),
    ],
    [
      'collections',
      [...collections].map((row) => ({
        path: `collections/${slug({ ...row, normalizedName: row.name }, 'collection')}`,
        picture: row.image,
        name: row.name,
        about: `@${people.get(row.user)?.username}`,
      })),
    ],
    ['articles', [...articles].map((row) => ({ path: `articles/${row.slug}`, picture: row.image, name: row.title, about: people.get(row.author)?.name }))],
    ['brands', [...brands].map((row) => ({ path: `brands/${slug(brandRecord(world, row), 'brand')}`, picture: row.image, name: row.name }))],
    ['users', [...people].map((row) => ({ path: `users/${encodeURIComponent(row.username)}`, picture: row.avatar, name: row.name, about: `@${row.username}`, isRound: true }))],
    ['hashtags', [...hashtags].map((row) => ({ path: `hashtags/${encodeURIComponent(row.name)}`, picture: row.image, name: `#${row.name}` }))],
  ];
}

/** Everything there is, or one section of it. */
export function explorePage(c: SandboxContext, world: World) {
  const { language = 'en', section = 'all' } = c.req.param() as Record<string, string>;
  const words = wordsIn(language);
  const sections = exploreCards(world);
  const chosen = sections.some(([name]) => name === section) ? section : 'all';
  return sitePage(c, {
    title: words.explore,
    language,
    script: 'explore',
    body: html`<body>
      <header class="top">
        <div class="search">
          <input type="search" aria-label="${words.search}" placeholder="${words.search}" value="${c.req.query('q') ?? ''}" />
          <button class="near" aria-label="${words.near}">${locateIcon}</button>
        </div>
        ${drawChips([['all', words.all], ...sections.map(([name]): [string, string] => [name, words[name]])], chosen)}
      </header>
      <main>
        ${sections.map(
          ([name, cards]) => html`<section id="${name}">
            <h2>${words[name]}</h2>
            <div class="row">${cards.map(drawCard)}</div>
          </section>`,
        )}
        <p class="empty" hidden>${words.nothing}</p>
      </main>
    </body>`,
  });
}
