import { config } from '@/app/config';

/** A page of the product's web site, which also opens the app. */
export const createSharingUrl = (path = '/'): string => new URL(path, config.sharing.rootUrl).href;
