/*
 * Builds the forms and menus that the sections share.
 */
import { html } from 'hono/html';

import type { Markup } from '../site/sitePage';

/** A form whose buttons run the section's commands. */
export const form = (content: Markup): Markup => html`<form method="post" action="/sandbox/control">${content}</form>`;

export type Option = readonly [value: string, text: string];

/**
 * No option is marked as selected, so browsers start with the first one: put the default there.
 */
export const choice = (label: string, name: string, options: readonly Option[]): Markup =>
  html`<label class="wide"
    >${label}
    <select name="${name}">
      ${options.map(([value, text]) => html`<option value="${value}">${text}</option>`)}
    </select>
  </label>`;
