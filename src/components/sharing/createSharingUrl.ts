import { config } from '@/app/config';

/** The full address of a page of the product's web site. */
export const createSharingUrl = (path = '/'): string => new URL(path, config.sharing.rootUrl).href;
