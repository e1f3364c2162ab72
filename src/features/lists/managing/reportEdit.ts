import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** Tells analytics that a member changes the order of a list, or removes things from it. */
export const reportEdit = (collection_id: string | undefined): void =>
  void sendEvent({ event: EVENT_NAMES.collectionItems.editCollectionItems, data: { collection_id } });
