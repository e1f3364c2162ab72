import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { AppThunk } from '@/state/types';

/** Asks the server to delete an uploaded photo or video. Does not wait for the answer, and ignores a failure. */
export const deleteReviewImage =
  ({ _id }: { _id: string }): AppThunk =>
  () => {
    http.put(`${config.api.images}${pathSegment(_id)}/delete?platform=${device.os}`).catch(() => {});
  };
