import type { Sandbox } from '../sandbox';
import type { Markup } from '../site/sitePage';

/** One part of the control page. */
export interface ControlSection {
  title: string;
  /** Drawn anew at every look. A form's fields and its button named "command" reach `commands`. */
  draw(sandbox: Sandbox): Markup;
  /** Each answers what it did, for the one who pressed. */
  commands?: Record<string, (sandbox: Sandbox, fields: Record<string, string>) => string>;
}
