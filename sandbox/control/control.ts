/*
 * Serves the control page and carries out the commands that its forms or programs post. The list
 * of sections drives both: each one draws its part of the page and owns the commands that its
 * buttons name. A form post leaves its result in `done` and redirects to the page, which shows the
 * text once. A JSON post gets a plain success answer and leaves `done` alone.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';

import { html, raw } from 'hono/html';

import { Refusal } from '../frame/Refusal';
import type { SandboxApp } from '../frame/viewer';
import type { Sandbox } from '../sandbox';
import type { ControlSection } from './section';
import { sections } from './sections';

/**
 * Makes both the section's `id` and the redirect's fragment, so the two agree: "Push messages"
 * becomes "push-messages".
 */
const anchorOf = ({ title }: ControlSection) => title.toLowerCase().replaceAll(' ', '-');

/** The control page of the sandbox. Programs send the same commands as JSON. */
export function registerControl(app: SandboxApp, sandbox: Sandbox): void {
  /** The result of the last command, until the page has shown it. */
  let done: { section: ControlSection; text: string } | undefined;

  const drawSection = (section: ControlSection) =>
    html`<section id="${anchorOf(section)}">
      <h2>${section.title}</h2>
      ${done?.section === section && html`<p class="done" role="status">${done.text}</p>`} ${section.draw(sandbox)}
    </section>`;

  app.get('/sandbox', (c) => {
    const page = html`<!doctype html>
      <html lang="en">
        <head>
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width" />
          <title>Sandbox</title>
          <link rel="icon" href="data:," />
          <style>
            ${raw(readFileSync(path.join(__dirname, 'control.css'), 'utf8'))}
          </style>
        </head>
        <body>
          <header>
            <h1>Sandbox</h1>
            <p>
              The sandbox stands in for all servers that the app talks to. Cause trouble here, and see how the app
              copes. When the sandbox stops, it forgets everything.
            </p>
          </header>
          <main>${sections.map(drawSection)}</main>
        </body>
      </html>`;
    // Cleared only after the template has been built, since `drawSection` reads it on the way.
    done = undefined;
    return c.html(page);
  });

  app.post('/sandbox/control', async (c) => {
    const isForm = c.req.header('Content-Type')?.includes('form');
    const { command = '', ...fields } = isForm ? await c.req.parseBody<Record<string, string>>() : await c.req.json();
    // The first section that has the command wins, so command names must differ between sections.
    // `Object.hasOwn` keeps inherited names such as "toString" from passing as commands.
    const section = sections.find(({ commands = {} }) => Object.hasOwn(commands, command));
    const run = section?.commands?.[command];
    if (!section || !run) throw new Refusal(400, `Unknown command "${command}"`);
    const text = run(sandbox, fields);
    if (!isForm) return c.json({ success: true });
    done = { section, text };
    // Status 303 makes the browser load the page with GET, so reloading it does not repeat the
    // command.
    return c.redirect(`/sandbox#${anchorOf(section)}`, 303);
  });
}
