import { html } from 'hono/html';

import { Refusal } from '../frame/Refusal';
import type { SandboxApp } from '../frame/viewer';
import type { Sandbox } from '../sandbox';
import { sections } from './sections';

const style = `
  body { font: 16px/1.5 Montserrat, system-ui, sans-serif; color: #212121; background: #fff2e9; margin: 0 auto; padding: 16px; max-width: 640px; }
  section { background: #fff; border-radius: 16px; padding: 4px 16px 16px; margin: 16px 0; }
  h1 { font-size: 24px; } h2 { font-size: 18px; }
  form { display: flex; flex-wrap: wrap; gap: 8px; align-items: center; margin: 12px 0; }
  input, select { font: inherit; border: 1px solid #bdbdbd; border-radius: 8px; padding: 9px; box-sizing: border-box; max-width: 100%; }
  input[type=number] { width: 6.5em; }
  button { font: inherit; font-weight: 600; color: #fff; background: #e04207; border: 0; border-radius: 22px; min-height: 44px; padding: 0 20px; }
  ol, ul { list-style: none; padding: 0; font-size: 14px; overflow-wrap: anywhere; }
`;

/** The page on which a person makes trouble, and the same for programs as JSON. */
export function registerControl(app: SandboxApp, sandbox: Sandbox): void {
  app.get('/sandbox', (c) =>
    c.html(
      html`<!doctype html>
        <html lang="en">
          <head>
            <meta charset="utf-8" />
            <meta name="viewport" content="width=device-width" />
            <title>Sandbox</title>
            <style>
              ${style}
            </style>
          </head>
          <body>
            <h1>Sandbox</h1>
            ${sections.map(
              ({ title, draw }) =>
                html`<section>
                  <h2>${title}</h2>
                  ${draw(sandbox)}
                </section>`,
            )}
          </body>
        </html>`,
    ),
  );

  app.post('/sandbox/control', async (c) => {
    const isForm = c.req.header('Content-Type')?.includes('form');
    const { command = '', ...fields } = isForm
      ? await c.req.parseBody<Record<string, string>>()
      : await c.req.json();
    const run = sections
      .flatMap(({ commands = {} }) => (Object.hasOwn(commands, command) ? commands[command] : []) ?? [])
      .at(0);
    if (!run) throw new Refusal(400, `Unknown command "${command}"`);
    run(sandbox, fields);
    return isForm ? c.redirect('/sandbox', 303) : c.json({ success: true });
  });
}
