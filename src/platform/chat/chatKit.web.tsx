import type { ChatKit } from './chatKit.types';

/** The service's screens draw on phones alone; in browsers the app has its own. */
export const chatKit: ChatKit | undefined = undefined;
