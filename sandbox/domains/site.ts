import { html } from 'hono/html';

import type { SandboxApp } from '../frame/viewer';

/** The product's web site. A page that nobody has written yet says where it is. */
export function register(app: SandboxApp): void {
  app.get('/site/*', (c) => {
    const place = decodeURIComponent(new URL(c.req.url).pathname.replace('/site', '')) || '/';
    return c.html(
      html`<!doctype html>
        <html lang="en">
          <head>
            <meta charset="utf-8" />
            <meta name="viewport" content="width=device-width" />
            <title>${place}</title>
            <style>
              body {
                margin: 0;
                min-height: 100vh;
                display: grid;
                place-content: center;
                text-align: center;
                font:
                  18px/1.5 Montserrat,
                  sans-serif;
                color: #212121;
                background: #fff2e9;
              }
              h1 {
                font-size: 22px;
                overflow-wrap: anywhere;
                margin: 0 24px;
              }
            </style>
          </head>
          <body>
            <h1>${place}</h1>
            <p>This page of the web site is not written yet.</p>
          </body>
        </html>`,
    );
  });
}
