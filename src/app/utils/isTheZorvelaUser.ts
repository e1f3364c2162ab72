import { config } from '../config';

/** The product's own account, to which some limits do not apply. */
export const isTheZorvelaUser = (user?: { _id?: string; username?: string } | null): boolean =>
  user?._id === config.zorvelaUserId || user?.username === 'zorvela';
