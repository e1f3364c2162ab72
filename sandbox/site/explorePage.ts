/*
 * Renders the explore page on the server, as sections of cards below a search field and a row of
 * chips. `explorePage` takes the language and the section from the path and the search from "q",
 * while `exploreSections` turns rows into cards and leaves the selection to the function it is
 * given. The page's script requests this same page again with "q" and moves the cards over, so it
 * depends on the section ids and on the cards' container being the last element of a section.
 */
import { html } from 'hono/html';

import type { SandboxContext } from '../frame/viewer';
import { normalized } from '../records/common';
import type { World } from '../world/World';
import { addressOf } from './addresses';
import { type Card, drawCard, drawChips, locateIcon, restaurantCard } from './cards';
import { memberFilter } from './memberFilter';
import { sitePage } from './sitePage';
import { wordsIn, type Words } from './words';

interface Section {
  /**
   * Serves as the section's id, as the value of its chip and as the key of its heading in `Words`.
   */
  name: keyof Words;
  cards: Card[];
}

/** The sections in the order of their chips. `choose` picks the rows that each of them shows. */
function exploreSections(
  c: SandboxContext,
  world: World,
  choose: <Row>(section: string, rows: Iterable<Row>) => Row[],
): Section[] {
  const { dishes, products, brands, collections, articles, hashtags, people, restaurants } = world;
  // Applied to the owner of a collection, the author of an article and the members themselves. The
  // other sections do not depend on the viewer.
  const isShown = memberFilter(c, world);
  // `choose` runs before `draw`, so rows that it drops cost no card and no address.
  const section = <Row>(name: keyof Words, rows: Iterable<Row>, draw: (row: Row) => Card): Section => ({
    name,
    cards: choose(name, rows).map(draw),
  });
  return [
    section(
      'restaurants',
      restaurants.filter(({ isClosed }) => !isClosed),
      (row) => restaurantCard(world, row),
    ),
    section(
      'dishes',
      dishes.filter(({ isActive }) => isActive),
      (row) => ({
        path: addressOf(world, 'dish', row),
        picture: row.image,
        name: row.name,
        about: restaurants.get(row.restaurants[0])?.name,
      }),
    ),
    section('products', products, (row) => ({
      path: addressOf(world, 'product', row),
      picture: row.image,
      name: row.name,
      about: brands.get(row.brand)?.name,
    })),
    section(
      'collections',
      collections.filter(({ user }) => isShown(user)),
      (row) => ({
        path: addressOf(world, 'collection', row),
        picture: row.image,
        name: row.name,
        about: `@${people.get(row.user)?.username}`,
      }),
    ),
    section(
      'articles',
      articles.filter(({ author }) => isShown(author)),
      (row) => ({
        path: `articles/${row.slug}`,
        picture: row.image || undefined,
        name: row.title,
        about: people.get(row.author)?.name,
      }),
    ),
    section('brands', brands, (row) => ({ path: addressOf(world, 'brand', row), picture: row.image, name: row.name })),
    section(
      'users',
      people.filter(({ _id }) => isShown(_id)),
      (row) => ({
        path: `users/${encodeURIComponent(row.username)}`,
        picture: row.avatar,
        name: row.name,
        about: `@${row.username}`,
        isRound: true,
      }),
    ),
    section('hashtags', hashtags, (row) => ({
      path: `hashtags/${encodeURIComponent(row.name)}`,
      picture: row.image,
      name: `#${row.name}`,
    })),
  ];
}

/** How many cards a section shows: among the others, and when it is chosen. */
const [usualLimit, chosenLimit] = [16, 90];

/** The explore page, with all sections or one. With "q", only cards that contain these words. */
export function explorePage(c: SandboxContext, world: World) {
  const { language = 'en', section: wanted = 'all' } = c.req.param() as Record<string, string>;
  const { q = '' } = c.req.query();
  const words = wordsIn(language);
  // Splitting an empty text gives one empty word. The filter removes it, so that a blank search
  // counts as no search.
  const typed = normalized(q).split(/\s+/).filter(Boolean);
  // No section is called "all", so on the full page each section gets the usual 16 cards. With
  // "dishes" wanted, the dishes get up to 90 and the others still 16.
  const limitOf = (name: string) => (name === wanted ? chosenLimit : usualLimit);
  // The words may stand in any order and be spread over both texts: "paris soup" finds a card
  // named "Soup" with "Paris" below it.
  const isFound = ({ name, about = '' }: Card) => typed.every((word) => normalized(`${name} ${about}`).includes(word));

  // A search has to draw all rows first and cut afterwards, because it also looks at the text
  // below the name. If the limit came first, a matching dish in 40th place would be lost. Without
  // a search, the rows are cut before any card is drawn.
  const sections = typed.length
    ? exploreSections(c, world, (_, rows) => [...rows]).map(({ name, cards }) => ({
        name,
        cards: cards.filter(isFound).slice(0, limitOf(name)),
      }))
    : exploreSections(c, world, (name, rows) => [...rows].slice(0, limitOf(name)));
  // An unknown section in the address falls back to "all", so that one chip is always pressed. The
  // page's script needs that.
  const chosen = sections.some(({ name }) => name === wanted) ? wanted : 'all';
  return sitePage(c, {
    title: words.explore,
    language,
    script: 'explore',
    body: html`<body>
      <header class="top">
        <div class="search">
          <input type="search" aria-label="${words.search}" placeholder="${words.search}" value="${q}" />
          <button class="near" aria-label="${words.near}">${locateIcon}</button>
        </div>
        ${drawChips([['all', words.all], ...sections.map(({ name }): [string, string] => [name, words[name]])], chosen)}
      </header>
      <main>
        ${sections.map(
          ({ name, cards }) =>
            html`<section id="${name}">
              <h2>${words[name]}</h2>
              <div class="row">${cards.map(drawCard)}</div>
            </section>`,
        )}
        <p class="empty" hidden>${words.nothing}</p>
      </main>
    </body>`,
  });
}
