import { html } from 'hono/html';

import { generateSlugFromModel } from '@/app/utils/slugs';

import type { SandboxApp, SandboxContext } from '../frame/viewer';
import { pictureAddress } from '../media/drawPicture';
import { brandRecord, productRecord } from '../records/goods';
import { dishRecord, restaurantRecord } from '../records/places';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';
import { type Markup, own, sitePage } from './sitePage';
import { wordsIn, type Words } from './words';

interface Card {
  /** Below the site's root. */
  path: string;
  picture?: string;
  name: string;
  about?: string;
  isRound?: boolean;
  /** What the page's script reads. */
  data?: Record<string, string | number>;
}

const drawCard = ({ path, picture, name, about = '', isRound, data = {} }: Card): Markup => html`<a
  class="card ${isRound ? 'round' : ''}"
  href="/site/${path}"
  data-lat="${data.lat}"
  data-lng="${data.lng}"
  data-place="${data.place}"
  data-category="${data.category}"
>
  <img src="${own(picture ?? pictureAddress('garden', name))}" alt="" loading="lazy" /><b>${name}</b><small>${about}</small>
</a>`;

const drawChips = (sections: [value: string, label: string][], chosen: string) => html`<nav class="chips">
  ${sections.map(
    ([value, label]) =>
      html`<button aria-pressed="${String(value === chosen)}" value="${value}"><span>${label}</span></button>`,
  )}
</nav>`;

const slug = (record: object, kind: string): string => generateSlugFromModel(record, kind);

const restaurantCards = (world: World): Card[] =>
  world.restaurants
    .filter(({ isClosed }) => !isClosed)
    .map((row) => ({
      path: `restaurants/${slug(restaurantRecord(world, row), 'restaurant')}`,
      picture: row.image,
      name: row.name,
      about: `${row.neighborhood ?? row.locality}, ${row.locality}`,
      data: { lat: row.latitude, lng: row.longitude, place: row.neighborhood ?? row.locality },
    }));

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

const locateIcon = html`<svg width="22" height="22" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round">
  <circle cx="12" cy="12" r="6" />
  <path d="M12 2v4M12 18v4M2 12h4M18 12h4" />
</svg>`;

function explore(c: SandboxContext, world: World) {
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

const mapLook = html`<style>
  body { position: fixed; inset: 0; overflow: hidden; }
  canvas { position: absolute; inset: 0; width: 100%; height: 100%; touch-action: none; cursor: grab; }
  canvas:active { cursor: grabbing; }
  #pins button { position: absolute; left: -22px; top: -44px; width: 44px; height: 44px; padding: 0; border: 0; background: none; cursor: pointer; }
  #pins button::before { content: ''; position: absolute; left: 9px; top: 8px; width: 26px; height: 26px; background: var(--brand); border: 3px solid #fff;
    border-radius: 50% 50% 50% 0; transform: rotate(-45deg); box-shadow: 0 2px 6px rgb(33 33 33 / 35%); }
  #pins button[aria-pressed='true'] { z-index: 1; }
  #pins button[aria-pressed='true']::before { background: #1a2958; }
  #person { position: absolute; left: -10px; top: -10px; width: 20px; height: 20px; border: 3px solid #fff; border-radius: 50%; background: #2979ff; box-shadow: 0 0 0 8px rgb(41 121 255 / 20%); pointer-events: none; }
  #tools { position: absolute; top: 16px; right: 16px; display: grid; gap: 8px; }
  #tools button { display: grid; place-items: center; width: 44px; height: 44px; padding: 0; border: 0; border-radius: 22px; background: #fff; font-size: 22px;
    box-shadow: 0 2px 8px rgb(33 33 33 / 22%); cursor: pointer; }
  main { position: absolute; left: 0; right: 0; bottom: 0; display: flex; gap: 12px; padding: 16px; overflow-x: auto; scroll-snap-type: x proximity; scrollbar-width: none; }
  main::-webkit-scrollbar { display: none; }
  main .card { flex: none; display: grid; grid-template: auto auto / 72px 1fr; column-gap: 12px; align-items: center; width: min(280px, 80vw); padding: 8px; border-radius: 16px;
    background: #fff; box-shadow: 0 4px 16px rgb(33 33 33 / 18%); scroll-snap-align: center; }
  main .card img { grid-row: span 2; width: 72px; }
  main .card b { align-self: end; margin: 0; }
  main .card small { align-self: start; }
</style>`;

function map(c: SandboxContext, world: World) {
  const language = c.req.param('language') ?? 'en';
  const words = wordsIn(language);
  return sitePage(c, {
    title: words.map,
    language,
    script: 'map',
    body: html`<body>
      ${mapLook}
      <canvas></canvas>
      <div id="pins"></div>
      <div id="person" hidden></div>
      <div id="tools">
        <button id="locate" aria-label="${words.near}">${locateIcon}</button>
        <button id="closer" aria-label="${words.closer}">+</button>
        <button id="farther" aria-label="${words.farther}">−</button>
      </div>
      <main>${restaurantCards(world).map(drawCard)}</main>
    </body>`,
  });
}

const shelves = ['food', 'homeGarden', 'fashion', 'booksArt', 'beautyCare', 'npo'] as const;

function listingCard(world: World, language: string, { _id, sales, images }: Review): Card {
  const words = wordsIn(language);
  const { amount = '0', currency = 'USD' } = sales?.price ?? {};
  const price = Number(amount).toLocaleString(language, { style: 'currency', currency });
  return {
    path: `listings/${_id}`,
    picture: world.pictures.pick(images)[0]?.path,
    name: sales?.title ?? '',
    about: sales?.status === 'sold' ? words.sold : Number(amount) ? price : words.give,
    data: { category: sales?.categories?.[0] ?? '' },
  };
}

const newest = (rows: Review[]) => [...rows].sort((a, b) => b.createdAt.localeCompare(a.createdAt));

const marketplaceLook = html`<style>
  /* Two listings stand in 270 points of height, however wide the phone is. */
  .grid { grid-auto-rows: 254px; }
  .grid img { flex: 1; min-height: 0; aspect-ratio: auto; }
  .waiting .grid { pointer-events: none; }
  .waiting .grid .card > * { color: transparent; border-radius: 8px; background: #eee; }
  .waiting .grid img { opacity: 0; }
</style>`;

function marketplace(c: SandboxContext, world: World) {
  const { language = 'en', category = 'all' } = c.req.param() as Record<string, string>;
  const words = wordsIn(language);
  const seller = world.people.find(({ username }) => username === c.req.query('username'));
  const listings = world.reviews.filter(
    ({ type, status, user }) => type === 'sales' && status !== 'deleted' && (!seller || user === seller._id),
  );
  const chips: [string, string][] = [['all', words.all], ...shelves.map((name): [string, string] => [name, words[name]])];
  return sitePage(c, {
    title: words.marketplace,
    language,
    script: 'marketplace',
    body: html`<body class="waiting" data-category="${category}">
      ${marketplaceLook} ${!c.req.query('headless') && html`<header class="top">${drawChips(chips, category)}</header>`}
      <main>
        <div class="grid">${newest(listings).map((row) => drawCard(listingCard(world, language, row)))}</div>
        <p class="empty" hidden>${words.nothing}</p>
      </main>
    </body>`,
  });
}

/** The strip on the impact tab: as wide as the phone and a quarter of that high. */
const banner = (c: SandboxContext) =>
  sitePage(c, {
    title: 'Our impact',
    body: html`<body style="overflow: hidden">
      <a
        href="/site/articles/what-a-week-of-lunches-does"
        style="display: flex; align-items: center; gap: 4vw; height: 100vh; padding: 0 5vw; background: #1a2958; color: #fff"
      >
        <svg height="62%" viewBox="0 0 100 100" fill="#ff8b62" aria-hidden="true">
          <path d="M49 92C47 76 47 64 50 52" fill="none" stroke="#ff8b62" stroke-width="7" stroke-linecap="round" />
          <path d="M52 56C30 59 11 46 7 20C34 18 53 31 52 56ZM48 55C46 27 62 9 93 8C94 36 78 54 48 55Z" />
        </svg>
        <b style="font-size: min(4.6vw, 26px); line-height: 1.3">Five lunches, one small forest. See what your plates have done.</b>
      </a>
    </body>`,
  });

/** The pages that the app shows as its own tabs. */
export function registerTabPages(app: SandboxApp, world: World): void {
  app.get('/site/:language{[a-z][a-z]}/map', (c) => map(c, world));
  app.get('/site/:language{[a-z][a-z]}/explore/:section?', (c) => explore(c, world));
  app.get('/site/:language{[a-z][a-z]}/marketplace/:category?', (c) => marketplace(c, world));
  app.get('/site/en/our-impact-banner', banner);
}
