import type { Markup } from '../site/sitePage';
import type { Sandbox } from '../sandbox';
import { activities } from './activities';
import { flags } from './flags';
import { lastRequests } from './lastRequests';
import { line } from './line';
import { logIns } from './logIns';
import { mails } from './mails';
import { pushes } from './pushes';

/** One part of the control page. */
export interface ControlSection {
  title: string;
  /** Drawn anew at every look. A form's fields and its button named "command" reach `commands`. */
  draw(sandbox: Sandbox): Markup;
  /** Each answers what it did, for the one who pressed. */
  commands?: Record<string, (sandbox: Sandbox, fields: Record<string, string>) => string>;
}

/** To add one, write it like these and name it here. */
export const sections: ControlSection[] = [line, logIns, mails, pushes, activities, flags, lastRequests];
