import { html } from 'hono/html';

import type { SandboxContext } from '../frame/viewer';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';
import { type Card, drawCard, drawChips } from './cards';
import { isMet } from './isMet';
import { sitePage } from './sitePage';
import { wordsIn } from './words';

const shelves = ['food', 'homeGarden', 'fashion', 'booksArt', 'beautyCare', 'npo'] as const;

function listingCard(world: World, language: string, { _id, sales, images }: Review): Card {
  const words = wordsIn(language);
  const { amount = '0', currency = 'USD' } = sales?.price ?? {};
  const price = `${currency} ${Number(amount).toLocaleString(language)}`;
  return {
    path: `listings/${_id}`,
    picture: world.pictures.pick(images)[0]?.path,
    name: sales?.title ?? '',
    about: sales?.status === 'sold' ? words.sold : Number(amount) ? price : words.give,
    data: { category: sales?.categories?.[0] ?? '' },
  };
}

const newest = (rows: Review[]) => [...rows].sort((a, b) => b.createdAt.localeCompare(a.createdAt));

/** The listings; without its head and of one seller, it is the inside of a store front. */
export function marketplacePage(c: SandboxContext, world: World) {
  const { language = 'en', category = 'all' } = c.req.param() as Record<string, string>;
  const words = wordsIn(language);
  const seller = c.req.query('username');
  const isShown = isMet(c, world);
  const listings = world.reviews.filter(
    ({ type, status, user }) =>
      type === 'sales' &&
      status !== 'deleted' &&
      isShown(user) &&
      (!seller || world.people.get(user)?.username === seller),
  );
  const chips: [string, string][] = [
    ['all', words.all],
    ...shelves.map((name): [string, string] => [name, words[name]]),
  ];
  return sitePage(c, {
    title: words.marketplace,
    language,
    script: 'marketplace',
    style: 'marketplace',
    body: html`<body class="waiting" data-category="${category}">
      ${!c.req.query('headless') && html`<header class="top">${drawChips(chips, category)}</header>`}
      <main>
        <div class="grid">${newest(listings).map((row) => drawCard(listingCard(world, language, row)))}</div>
        <p class="empty" hidden>${words.nothing}</p>
      </main>
    </body>`,
  });
}
