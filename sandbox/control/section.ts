import type { Sandbox } from '../sandbox';
import type { Markup } from '../site/sitePage';

/** One part of the control page. */
export interface ControlSection {
  title: string;
  /** Called each time the page is shown. A form's fields and its button named "command" reach `commands`. */
  draw(sandbox: Sandbox): Markup;
  /** Each returns a text for the page that tells what it did. */
  commands?: Record<string, (sandbox: Sandbox, fields: Record<string, string>) => string>;
}
