import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { AppThunk } from '@/state/types';

/** Asks the server to delete one uploaded photo or video. Nobody waits for it or hears of a failure. */
export const deleteReviewImage =
  ({ _id }: { _id: string }): AppThunk =>
  () => {
    http.put(`${config.api.images}${pathSegment(_id)}/delete?platform=${device.os}`).catch(() => {});
  };
