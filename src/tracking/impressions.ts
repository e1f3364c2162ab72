import { http } from '@/api/http';
import { config } from '@/app/config';
import { delay } from '@/app/utils/delay';
import { CLEAR_IMPRESSIONS, CREATE_IMPRESSION } from '@/state/impressions/actionTypes';
import type { Impression } from '@/state/impressions/reducer';
import { selectImpressions } from '@/state/impressions/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { inTurn, readImpressions, writeImpressions } from './storedImpressions';

/** The kinds of content whose impressions are recorded. */
export const impressionTypes = {
  article: 'article',
  restaurant: 'restaurant',
  dish: 'dish',
  brand: 'brand',
  product: 'product',
  review: 'review',
  hashtag: 'hashtag',
  notification: 'notification',
  /** Not "collection": the server has one name for both kinds. */
  collection: 'collectionItem',
  collectionItem: 'collectionItem',
  user: 'user',
} as const;

export type ImpressionType = (typeof impressionTypes)[keyof typeof impressionTypes];

/** How many impressions wait in memory, and how many go out in one request. */
const stateBufferSize = 10;
const postBatchSize = 50;

export interface Impressed {
  type: ImpressionType;
  /** The analytics name of the screen. */
  screen?: string;
  itemId?: string;
  /** For content about several records: `nestedEntitiesInfo` has all their ids, such as `productId` and `brandId`. */
  isMultiTarget?: boolean;
  nestedEntitiesInfo?: Record<`${string}Id`, string | undefined>;
}

/** Adds an impression to those in memory. */
export const saveImpression =
  (data: Impression): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: CREATE_IMPRESSION, data });
  };

/** Moves the impressions that are in memory at this moment to the storage. */
export const flushAndSerializeImpressions = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const buffered = selectImpressions(getState());
  return inTurn(async () => {
    // A flush before this one may have stored some of them.
    const waiting = selectImpressions(getState());
    const data = buffered.filter((impression) => waiting.includes(impression));
    if (data.length === 0) return;
    await writeImpressions([...readImpressions(), ...data]);
    dispatch({ type: CLEAR_IMPRESSIONS, data });
  });
};

/** Notes that something was seen, by whom and on which screen. */
export const recordImpression =
  ({ type, screen, itemId, isMultiTarget = false, nestedEntitiesInfo }: Impressed): AppThunk =>
  (dispatch, getState) => {
    const viewerId = selectViewerId(getState());
    const isFull = selectImpressions(getState()).length >= stateBufferSize;
    if (isFull) dispatch(flushAndSerializeImpressions()).catch(() => {});
    void dispatch(
      saveImpression({
        recordedAt: new Date().toISOString(),
        screen: screen || 'unknown',
        platform: 'mobile',
        ...(viewerId && { viewerId }),
        ...(isMultiTarget ? nestedEntitiesInfo : { [`${type}Id`]: itemId }),
      }),
    );
  };

const furtherTries = 3;

/** Never rejects: after the last try, the batch is lost. */
async function upload(batch: Impression[]): Promise<void> {
  for (let tries = 0; ; tries += 1) {
    try {
      await http.post(config.api.v2.impressions, batch, { outlivesSession: true });
      return;
    } catch {
      if (tries === furtherTries) return;
      await delay(1000 * 2 ** tries);
    }
  }
}

async function uploadAll(impressions: Impression[]): Promise<void> {
  const count = Math.ceil(impressions.length / postBatchSize);
  const batches = Array.from({ length: count }, (_, index) =>
    impressions.slice(index * postBatchSize, (index + 1) * postBatchSize),
  );
  await Promise.all(batches.map(upload));
  // Impressions that were stored meanwhile stay for the next upload.
  await inTurn(async () => writeImpressions(readImpressions().slice(impressions.length)));
}

let isUploading = false;

/** Starts to send the stored impressions, unless an upload is under way already. Does not wait until they are sent. */
export async function sendBulkImpressions(): Promise<void> {
  if (isUploading) return;
  isUploading = true;
  const impressions = readImpressions();
  const end = () => {
    isUploading = false;
  };
  if (impressions.length > 0) uploadAll(impressions).then(end, end);
  else end();
}
