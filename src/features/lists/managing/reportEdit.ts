import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** Tells analytics that somebody wants the things of a list in another order, or fewer of them. */
export const reportEdit = (collection_id: string | undefined): void =>
  void sendEvent({ event: EVENT_NAMES.collectionItems.editCollectionItems, data: { collection_id } });
