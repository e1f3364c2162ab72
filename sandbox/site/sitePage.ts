import { html } from 'hono/html';

import type { SandboxContext } from '../frame/viewer';

export type Markup = ReturnType<typeof html>;

interface SitePage {
  title: string;
  body: Markup;
  language?: string;
  /** The names of the page's own files. */
  script?: 'explore' | 'map' | 'marketplace';
  style?: 'map' | 'marketplace';
  status?: number;
}

/** Turns a "sandbox://" address into a path, which is enough on the sandbox's own pages. */
export const sandboxPath = (address = ''): string => address.replace('sandbox://', '/');

/** A page of the web site, with the script that connects it to the app. */
export function sitePage(c: SandboxContext, { title, body, language = 'en', script, style, status = 200 }: SitePage) {
  const page = html`<!doctype html>
    <html lang="${language}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, viewport-fit=cover" />
        <title>${title}</title>
        <script src="/site/static/bridge.js" data-status="${status}"></script>
        <link rel="stylesheet" href="/site/static/site.css" />
        ${style && html`<link rel="stylesheet" href="/site/static/${style}.css" />`}
        <link rel="icon" href="data:," />
      </head>
      ${body} ${script && html`<script src="/site/static/${script}.js"></script>`}
    </html>`;
  return c.html(page, status as 200);
}

/** A simple page with a title, such as a text, a form or a message. */
export const readingPage = (c: SandboxContext, title: string, content: Markup, status?: number) =>
  sitePage(c, {
    title,
    status,
    body: html`<body>
      <main class="page">
        <h1>${title}</h1>
        ${content}
      </main>
    </body>`,
  });

const errorTexts: Record<number, string> = {
  404: 'There is no such page.',
  403: 'You may not see this page.',
};

export const errorPage = (c: SandboxContext, status: number) =>
  readingPage(
    c,
    String(status),
    html`<p>${errorTexts[status] ?? 'This page cannot be shown at the moment.'}</p>`,
    status,
  );
