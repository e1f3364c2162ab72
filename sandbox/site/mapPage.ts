/*
 * Builds the map page on the server. Open restaurants with a known latitude become cards in the
 * main element, while the board and the pin layer are sent empty, next to three buttons, for the
 * map script to work with. The language in the path picks the labels.
 */
import { html } from 'hono/html';

import type { SandboxContext } from '../frame/viewer';
import type { World } from '../world/World';
import { drawCard, locateIcon, restaurantCard } from './cards';
import { sitePage } from './sitePage';
import { wordsIn } from './words';

export function mapPage(c: SandboxContext, world: World) {
  const language = c.req.param('language') ?? 'en';
  const words = wordsIn(language);
  // Only undefined is dropped, so a restaurant on the equator, with latitude 0, stays.
  const places = world.restaurants.filter(({ isClosed, latitude }) => !isClosed && latitude !== undefined);
  return sitePage(c, {
    title: words.map,
    language,
    script: 'map',
    style: 'map',
    body: html`<body>
      <div id="board"><img id="ground" alt="" /></div>
      <div id="pins"></div>
      <div id="person" hidden></div>
      <div id="tools">
        <button id="locate" aria-label="${words.near}">${locateIcon}</button>
        <button id="closer" aria-label="${words.closer}">+</button>
        <button id="farther" aria-label="${words.farther}">−</button>
      </div>
      <main>${places.map((row) => drawCard(restaurantCard(world, row)))}</main>
    </body>`,
  });
}
