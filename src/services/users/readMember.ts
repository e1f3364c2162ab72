/*
 * Sorts one request for a member into three results that callers tell apart: `readAccount`, for
 * instance, has the viewer fetched again on undefined, but not on null.
 */
import type { AxiosRequestConfig } from 'axios';

import { isRefusal } from '@/api/answers';
import { isNotFound } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { ViewerRecord } from '@/state/records/user';

import { withAcceptedChanges } from '../acceptedChanges';

/** The member as the server has them now: null when they are gone, undefined without a clear answer. */
export async function readMember(
  _id: string,
  request?: Pick<AxiosRequestConfig, 'bearer'>,
): Promise<ViewerRecord | null | undefined> {
  try {
    const url = `${config.api.users}minimal/${pathSegment(_id)}?platform=${device.os}`;
    const { data } = await http.get(url, request);
    if (!data) return null;
    // A refusal, or a body without an id, proves nothing about the member, so it must not pass for
    // null.
    return isRefusal(data) || !data._id ? undefined : withAcceptedChanges(data._id, data);
  } catch (error) {
    // Other errors, such as a lost connection, leave it open whether the member exists.
    return isNotFound(error) ? null : undefined;
  }
}
