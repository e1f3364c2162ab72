import { settings } from '@/platform/settings';

/** Whether `state.token` belongs to a member. Visitors have one that opens nothing that needs an account. */
export const isMemberToken = (token: unknown): boolean => Boolean(token) && token !== settings.loggedOutAccessToken;
