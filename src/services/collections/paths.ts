import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';

/** The address of a collection, or of an action on it. */
export const collectionUrl = (id: string, ...action: string[]): string =>
  [config.api.collections, pathSegment(id), ...action].join('/');

/** The address of all collections of a member, by the member's id. */
export const memberCollectionsUrl = (user: string): string =>
  `${config.api.collections}?${toQuery({ query: 'user', user })}`;
