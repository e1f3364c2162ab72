import type { ChatKit } from './chatKit.types';

/** The service has screens for phones only; browsers show the app's own. */
export const chatKit: ChatKit | undefined = undefined;
