/*
 * Draws the pieces that the site's listing pages share: cards, chips and the icon for locating.
 * Callers turn a row into a plain `Card` first, as `restaurantCard` does, and `drawCard` makes the
 * markup from it. The classes and `data-` attributes are what the scripts in the browser look for,
 * so both sides must change together.
 */
import { html } from 'hono/html';

import { pictureAddress } from '../media/drawPicture';
import type { Restaurant } from '../world/rows/catalogue';
import type { World } from '../world/World';
import { addressOf } from './addresses';
import { type Markup, sandboxPath } from './sitePage';

export interface Card {
  /** Below the site's root. */
  path: string;
  /**
   * Without one, `drawCard` asks for a garden picture made from the card's name.
   */
  picture?: string;
  name: string;
  about?: string;
  isRound?: boolean;
  /** `data-` attributes for the page's script. */
  data?: Partial<Record<'lat' | 'lng' | 'place' | 'category', string | number>>;
}

/**
 * The template writes nothing for an undefined value, so a card without a position gets an empty
 * `data-lat`, not a missing one.
 */
export const drawCard = ({ path, picture, name, about = '', isRound, data = {} }: Card): Markup =>
  html`<a
    class="card ${isRound ? 'round' : ''}"
    href="/site/${path}"
    data-lat="${data.lat}"
    data-lng="${data.lng}"
    data-place="${data.place}"
    data-category="${data.category}"
  >
    <img src="${sandboxPath(picture ?? pictureAddress('garden', name))}" alt="" loading="lazy" /><b>${name}</b
    ><small>${about}</small>
  </a>`;

/**
 * `String` is needed because the template leaves out booleans, and the scripts compare
 * `aria-pressed` with "true".
 */
export const drawChips = (sections: [value: string, label: string][], chosen: string) =>
  html`<nav class="chips">
    ${sections.map(
      ([value, label]) =>
        html`<button aria-pressed="${String(value === chosen)}" value="${value}"><span>${label}</span></button>`,
    )}
  </nav>`;

export const restaurantCard = (world: World, row: Restaurant): Card => ({
  path: addressOf(world, 'restaurant', row),
  picture: row.image,
  name: row.name,
  about: `${row.neighborhood ?? row.locality}, ${row.locality}`,
  data: { lat: row.latitude, lng: row.longitude, place: row.neighborhood ?? row.locality },
});

export const locateIcon = html`<svg
  width="22"
  height="22"
  viewBox="0 0 24 24"
  fill="none"
  stroke="currentColor"
  stroke-width="2"
  stroke-linecap="round"
>
  <circle cx="12" cy="12" r="6" />
  <path d="M12 2v4M12 18v4M2 12h4M18 12h4" />
</svg>`;
