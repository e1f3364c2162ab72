import { readFileSync } from 'node:fs';
import path from 'node:path';

import type { SandboxApp } from '../frame/viewer';
import { registerReadingPages } from '../site/readingPages';
import { registerRecordPages } from '../site/recordPages';
import { errorPage, sandboxPath } from '../site/sitePage';
import { registerTabPages } from '../site/tabPages';
import type { World } from '../world/World';

const types: Record<string, string> = { '.js': 'text/javascript; charset=utf-8', '.css': 'text/css; charset=utf-8' };

const fonts: Record<string, string> = { Regular: '400Regular', SemiBold: '600SemiBold', Bold: '700Bold' };

const fontFile = (name: string) =>
  require.resolve(`@expo-google-fonts/montserrat/${fonts[name]}/Montserrat_${fonts[name]}.ttf`);

/** The product's web site: the pages that the app shows inside itself, and those that shared links lead to. */
export function register(app: SandboxApp, world: World): void {
  // Also below "/sandbox", so that the control page has its fonts while the sandbox plays being offline.
  app.on(
    'GET',
    ['/site/static/fonts/:name{Regular|SemiBold|Bold}', '/sandbox/fonts/:name{Regular|SemiBold|Bold}'],
    (c) =>
      c.body(new Uint8Array(readFileSync(fontFile(c.req.param('name')))), 200, {
        'Content-Type': 'font/ttf',
        'Cache-Control': 'public, max-age=86400',
      }),
  );
  app.get('/site/static/:file{[a-z]+\\.(js|css)}', (c) => {
    const file = c.req.param('file');
    const content = readFileSync(path.join(__dirname, '../site/files', file), 'utf8');
    return c.body(content, 200, { 'Content-Type': types[path.extname(file)] ?? '' });
  });
  registerTabPages(app, world);
  registerReadingPages(app, world);
  registerRecordPages(app, world);
  app.get('/site/*', (c) => errorPage(c, 404));

  /** Invitation links by their short codes. */
  const links = new Map<string, string>();
  app.post('/short-links', async (c) => {
    const { link, domainUriPrefix } = await c.req.json();
    const code = world.newId().slice(0, 8);
    links.set(code, link);
    return c.json({ shortLink: `${domainUriPrefix}/${code}` });
  });
  app.get('/invite/:code', (c) => {
    const link = links.get(c.req.param('code'));
    return link ? c.redirect(sandboxPath(link)) : errorPage(c, 404);
  });
}
