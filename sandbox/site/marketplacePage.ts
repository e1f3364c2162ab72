/*
 * Builds the marketplace page from posts of type "sales". Those that pass the filters are sorted,
 * newest first, and drawn as cards that carry their first category as data. The category in the
 * path goes only to the chips and to the body's data attribute, so the grid contains the listings
 * of all categories whichever one is chosen.
 */
import { html } from 'hono/html';

import type { Price } from '@/state/records/marketplace';

import type { SandboxContext } from '../frame/viewer';
import type { Review } from '../world/rows/posts';
import { orderTotal } from '../world/orderTotal';
import { perDollar } from '../world/rates';
import type { World } from '../world/World';
import { type Card, drawCard, drawChips } from './cards';
import { memberFilter } from './memberFilter';
import { sitePage } from './sitePage';
import { wordsIn } from './words';

/**
 * Each name must also be a key of the words, from which its chip takes the label.
 */
const categories = ['food', 'homeGarden', 'fashion', 'booksArt', 'beautyCare', 'npo'] as const;

/** A price as the app writes it: in the visitor's currency, if there is a rate. */
function priceText(price: Price, wanted: string | undefined, language: string): string {
  // Looks at own properties only, so that "toString" in the query is not taken for a currency.
  // Without a known one the price keeps its own.
  const currency = wanted && Object.hasOwn(perDollar, wanted) ? wanted : price.currency;
  const { amount } = orderTotal({ price, quantity: 1, tip: { amount: '0', currency } });
  return `${currency} ${Number(amount).toLocaleString(language)}`;
}

interface Visitor {
  language: string;
  currency?: string;
}

function listingCard(world: World, { language, currency }: Visitor, { _id, sales, images }: Review): Card {
  const words = wordsIn(language);
  const price = sales?.price ?? { amount: '0', currency: 'USD' };
  // An amount of 0, or a post without a price, shows words.give instead. "Sold" goes before both.
  const isPriced = Number(price.amount) > 0;
  return {
    path: `listings/${_id}`,
    picture: world.pictures.pick(images)[0]?.path,
    name: sales?.title ?? '',
    about: sales?.status === 'sold' ? words.sold : isPriced ? priceText(price, currency, language) : words.give,
    data: { category: sales?.categories?.[0] ?? '' },
  };
}

/**
 * Compares text, which follows time as long as createdAt is written in one sortable format, such
 * as ISO 8601.
 */
const newest = (rows: Review[]) => [...rows].sort((a, b) => b.createdAt.localeCompare(a.createdAt));

/** The marketplace. Store fronts show it without its header, and with the listings of one seller. */
export function marketplacePage(c: SandboxContext, world: World) {
  const { language = 'en', category = 'all' } = c.req.param() as Record<string, string>;
  const words = wordsIn(language);
  // Any text in headless hides the header and the sell link, even "0".
  const { username: seller, currency, headless } = c.req.query();
  const visitor = { language, currency };
  const isShown = memberFilter(c, world);
  // Changes only where the sell link leads: to "create" or to "upcoming".
  const isOpen = world.flags['sales-post'];
  const listings = world.reviews.filter(
    ({ type, status, user }) =>
      type === 'sales' &&
      status !== 'deleted' &&
      isShown(user) &&
      (!seller || world.people.get(user)?.username === seller),
  );
  const chips: [string, string][] = [
    ['all', words.all],
    ...categories.map((name): [string, string] => [name, words[name]]),
  ];
  return sitePage(c, {
    title: words.marketplace,
    language,
    script: 'marketplace',
    style: 'marketplace',
    body: html`<body class="waiting" data-category="${category}">
      ${!headless && html`<header class="top">${drawChips(chips, category)}</header>`}
      <main>
        ${!headless && html`<a class="sell" href="/site/${isOpen ? 'create' : 'upcoming'}/listing">${words.sell}</a>`}
        <div class="grid">${newest(listings).map((row) => drawCard(listingCard(world, visitor, row)))}</div>
        <p class="empty" hidden>${words.nothing}</p>
      </main>
    </body>`,
  });
}
