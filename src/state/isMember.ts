import { settings } from '@/platform/settings';

/** Whether `state.token` is that of a log-in. The visitor's opens nothing that needs an account. */
export const isMember = (token: unknown): boolean => Boolean(token) && token !== settings.loggedOutAccessToken;
