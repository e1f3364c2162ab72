import { settings } from '@/platform/settings';

/** Whether `state.token` belongs to a member. Visitors have a token as well: the same for all of them. */
export const isMemberToken = (token: unknown): boolean => Boolean(token) && token !== settings.loggedOutAccessToken;
