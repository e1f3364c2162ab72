import { ReviewType } from '@/app/constants/reviewType';

import { entities } from './vocabulary';

/** What analytics calls a post of this kind. */
export function entityType({ type }: { type?: string }): string {
  if (type === ReviewType.General) return entities.post;
  return type === ReviewType.Sales ? entities.listing : entities.review;
}
