import { isRefusal } from '@/api/answers';
import { isMissing } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { serverTime } from '@/api/serverTime';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import { marketing } from '@/platform/marketing';
import { selectNotifications } from '@/state/notifications/selectors';
import type { UserRecord, ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import {
  ERROR_FETCHING_USER,
  ERROR_UPDATING_VIEWER,
  FETCHING_USER,
  NO_USER_FOUND,
  RECEIVED_REFERRAL_CODE,
  RECEIVED_USER,
  UPDATED_VIEWER,
  UPDATING_VIEWER,
} from '@/state/users/actionTypes';
import { selectUser } from '@/state/users/selectors';
import { quietly } from '@/tracking/quietly';

import { noteAcceptedChange } from '../acceptedChanges';
import { updateField } from '../fetchData';
import { wish } from '../lastWish';
import { getAnswer, getRecord, read } from '../read';
import { fetchProfileFeedReviews } from '../reviews/profileReviews';
import { changeProfileField } from './changeProfileField';
import { readAccount } from './readAccount';

/** Reads a public profile, and the first page of both its lists of posts. */
export const fetchUser =
  (username: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: FETCHING_USER, username });
    const [error, user] = await dispatch(
      read({
        of: 'users',
        ask: () => getRecord<UserRecord>(`${config.api.users}minimal/${pathSegment(username)}?platform=${device.os}`),
        show: (data) => dispatch({ type: RECEIVED_USER, data }),
      }),
    );
    if (!user) {
      dispatch({ type: isMissing(error) ? NO_USER_FOUND : ERROR_FETCHING_USER, username });
      return;
    }
    for (const reviewTypes of ['dish,product', 'general,sales'] as const) {
      void dispatch(fetchProfileFeedReviews({ _id: user._id, reviewTypes, isFetchInitial: true }));
    }
  };

/** Reads the referral code of a member, if they are an ambassador. */
export const fetchAmbassador =
  ({ userId }: { userId: string }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(
      read({
        of: `users.ambassador.${userId}`,
        question: '',
        ask: () =>
          getAnswer<{ referralCode?: string }>(`${config.api.ambassadors}influencers/users/${pathSegment(userId)}`),
        show({ referralCode }) {
          if (referralCode) dispatch({ type: RECEIVED_REFERRAL_CODE, referralCode, userId });
        },
      }),
    );
  };

interface FieldUpdate {
  _id: string;
  /** The one field that changes, with its new value. */
  value: Partial<ViewerRecord>;
  /** The old value of that field. */
  original: unknown;
  /** Further fields that change on the screen along with it. */
  full?: Partial<ViewerRecord>;
}

/** Shows the new value at once, and after a failure the server's. Resolves with whether the new one was accepted. */
export const update =
  ({ _id, original, value, full }: FieldUpdate): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const [[field, wanted]] = Object.entries(value) as [[keyof ViewerRecord, unknown]];
    const choice = dispatch(
      changeProfileField<unknown>({
        _id,
        field,
        about: `profile ${field}`,
        wanted,
        before: original,
        show: (shown) => dispatch(updateField({ type: 'users', _id, value: { [field]: shown } })),
        send: async (sent) => {
          const { data } = await http.put(`${config.api.users}update/bio?platform=${device.os}`, { [field]: sent });
          return !isRefusal(data);
        },
      }),
    );
    if (full) dispatch(updateField({ type: 'users', _id, value: full }));
    dispatch({ type: UPDATING_VIEWER });
    const { isFulfilled } = await choice;
    dispatch({ type: isFulfilled ? UPDATED_VIEWER : ERROR_UPDATING_VIEWER });
    return isFulfilled;
  };

interface CheckedNotification {
  viewerID?: string;
  /** Only the server is told, so that the list on the screen still marks its new entries. */
  onlyInDB?: boolean;
}

/** Notes that the member has now seen the activity list. */
export const updateCheckedNotificationDate =
  ({ viewerID, onlyInDB = false }: CheckedNotification): AppThunk =>
  (dispatch, getState) => {
    if (!viewerID) return;
    // Not earlier than the newest entry, which would count as new again.
    const newest = Date.parse(selectNotifications(getState())[0]?.createdAt ?? '') || 0;
    const value = { checkedNotification: new Date(Math.max(serverTime(), newest)).toISOString() };
    const { checkedNotification } = selectUser(getState(), viewerID);
    http.put(`${config.api.users}update/checkedNotification?platform=${device.os}`, value).then(
      () => noteAcceptedChange(viewerID, { checkedNotification }, value),
      () => {},
    );
    if (!onlyInDB) dispatch(updateField({ type: 'users', _id: viewerID, value }));
  };

/** Switches the daily reminder of the diary at once, and back if the server refuses. Resolves with the final state. */
export const updateImpactDiaryNotificationEnabled =
  ({ viewerID, value }: { viewerID?: string; value: boolean }): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!viewerID) return false;
    return wish({
      about: 'diary reminder',
      isOn: value,
      show: (isOn) => {
        const change = { impactDiaryNotificationEnabled: isOn };
        dispatch(updateField({ type: 'users', _id: viewerID, value: change }));
        const name = config.userAttributes.MoEngage.impactDiaryNotificationEnabled;
        quietly(() => marketing.setUserAttribute(name, isOn));
      },
      send: async (isOn) => {
        const url = `${config.api.users}update/impactDiaryNotificationEnabled`;
        const { data } = await http.put(url, { value: isOn });
        return !isRefusal(data);
      },
      look: async () => (await dispatch(readAccount(viewerID)))?.impactDiaryNotificationEnabled,
    });
  };
