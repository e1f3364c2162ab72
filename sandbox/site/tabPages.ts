import { html } from 'hono/html';

import type { SandboxApp, SandboxContext } from '../frame/viewer';
import type { World } from '../world/World';
import { explorePage } from './explorePage';
import { mapPage } from './mapPage';
import { marketplacePage } from './marketplacePage';
import { sitePage } from './sitePage';

const bowl = (x: number) =>
  html`<path
    transform="translate(${x} 42)"
    d="M0 8H30C30 20 23 27 15 27S0 20 0 8ZM9 0C6 -4 12 -6 9 -11M19 0C16 -4 22 -6 19 -11"
  />`;

const tree = (x: number, height: number) =>
  html`<path
    transform="translate(${x} ${76 - height})"
    d="M14 ${height}V${height / 2}M14 0C30 0 30 ${height * 0.7} 14 ${height * 0.7}S-2 0 14 0Z"
  />`;

/**
 * The banner of the impact tab: as wide as the phone and a quarter of that high. There is one for all languages, so it
 * says without words that five lunches make a small forest.
 */
const banner = (c: SandboxContext) =>
  sitePage(c, {
    title: 'Our impact',
    body: html`<body style="overflow: hidden">
      <a
        aria-label="5 🍜 → 🌳🌳🌳"
        href="/site/articles/what-a-week-of-lunches-does"
        style="display: block; height: 100vh; background: #1a2958"
      >
        <svg
          width="100%"
          height="100%"
          viewBox="0 0 400 100"
          aria-hidden="true"
          stroke-width="3"
          stroke-linecap="round"
        >
          <g fill="#ff8b62" stroke="#ff8b62">${[24, 62, 100, 138, 176].map(bowl)}</g>
          <path d="M226 58H252M243 49L252 58L243 67" fill="none" stroke="#fff" stroke-width="4" />
          <g fill="#7ccf9b" stroke="#7ccf9b">${tree(272, 44)} ${tree(304, 58)} ${tree(338, 38)}</g>
        </svg>
      </a>
    </body>`,
  });

/** The pages that the app shows as its own tabs. */
export function registerTabPages(app: SandboxApp, world: World): void {
  app.get('/site/:language{[a-z][a-z]}/map', (c) => mapPage(c, world));
  app.get('/site/:language{[a-z][a-z]}/explore/:section?', (c) => explorePage(c, world));
  app.get('/site/:language{[a-z][a-z]}/marketplace/:category?', (c) => marketplacePage(c, world));
  app.get('/site/en/our-impact-banner', banner);
}
