import { html } from 'hono/html';

import type { SandboxApp, SandboxContext } from '../frame/viewer';
import type { World } from '../world/World';
import { explorePage } from './explorePage';
import { mapPage } from './mapPage';
import { marketplacePage } from './marketplacePage';
import { sitePage } from './sitePage';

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
        <b style="font-size: min(4.6vw, 26px); line-height: 1.3"
          >Five lunches, one small forest. See what your plates have done.</b
        >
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
