import { changedFields, isSame } from '@/app/utils/changedFields';
import type { ReviewRecord } from '@/state/records/review';

import type { EditedFields, OutgoingPost } from './outgoingPost';
import { withSellersCategories } from './sellersCategories';

type Listing = Pick<
  OutgoingPost,
  'text' | 'annotatedText' | 'taggedEntities' | 'linkPreview' | 'sustainabilityLabels' | 'sales'
>;

/** All that a seller writes, side by side. Only a purchase or the seller's menu ends a sale, never an edit. */
function contentOf({ text = '', sustainabilityLabels = [], sales = {} }: Listing): Record<string, unknown> {
  const { status, ...details } = sales;
  return { ...details, text: text.trim(), sustainabilityLabels };
}

/** Lays changes over the listing as it is on the server. With a text comes all that belongs to it. */
function withChanges(now: ReviewRecord, changes: Record<string, unknown>, changed: Listing): Listing {
  const { text: isNewText, sustainabilityLabels = now.sustainabilityLabels, ...details } = changes;
  const { text, annotatedText, taggedEntities, linkPreview } =
    isNewText === undefined ? { ...now, linkPreview: now.linkPreview ?? {} } : changed;
  const sales = { ...now.sales, ...details };
  if ('categories' in details) sales.categories = withSellersCategories(sales.categories, now.user);
  return { text, annotatedText, taggedEntities, linkPreview, sales, sustainabilityLabels } as Listing;
}

/** The listing as it stands on the server now, with what was changed in its form since that opened. */
export function withEdit<Post extends OutgoingPost>(edited: Post, now: ReviewRecord): Post {
  const changes = changedFields(contentOf(edited.original ?? {}), contentOf(edited));
  return { ...edited, ...withChanges(now, changes, edited) };
}

/** The listing as it stands on the server now, without what was tried in an edit, unless it was changed there since. */
export function withoutEdit(now: ReviewRecord, tried: Listing, original: EditedFields): ReviewRecord {
  const [current, failed] = [contentOf(now), contentOf({ ...original, ...tried })];
  const former = Object.entries(changedFields(failed, contentOf(original)));
  const changes = Object.fromEntries(former.filter(([field]) => isSame(current[field], failed[field])));
  return { ...now, ...withChanges(now, changes, original) } as ReviewRecord;
}
