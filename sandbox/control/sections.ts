import { activities } from './activities';
import { chats } from './chats';
import { flags } from './flags';
import { lastRequests } from './lastRequests';
import { line } from './line';
import { logIns } from './logIns';
import { mails } from './mails';
import { pushes } from './pushes';
import type { ControlSection } from './section';

/** The sections of the control page, from top to bottom. */
export const sections: ControlSection[] = [line, logIns, mails, pushes, chats, activities, flags, lastRequests];
