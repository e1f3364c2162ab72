import { pathSegment } from '@/api/query';
import { config } from '@/app/config';

/** The address of a collection, or of what can be done with it. */
export const collectionUrl = (id: string, ...action: string[]): string =>
  [config.api.collections, pathSegment(id), ...action].join('/');
