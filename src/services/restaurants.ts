import type { AxiosResponse } from 'axios';

import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import { POKING_RESTAURANT, RESTAURANT_INFO_PROVIDED, UNPOKING_RESTAURANT } from '@/state/restaurants/actionTypes';
import type { AppThunk } from '@/state/types';

import { fetchData, updateField } from './fetchData';
import { type FollowTap, toggleFollow } from './toggleFollow';

export const fetchOne = (_id: string) =>
  fetchData({
    path: () => `${config.api.restaurants}${pathSegment(_id)}?platform=${device.os}`,
    type: 'restaurants',
    subtype: 'single',
    _id,
  });

export const follow = ({ restaurantID, ...tap }: FollowTap & { restaurantID?: string }) =>
  toggleFollow('restaurant', restaurantID, tap);

const restaurantUrl = (id: string, change: string) => `${config.api.restaurants}${pathSegment(id)}/${change}`;

/** Whether the server took both halves of a change: on the place and on the member. */
async function areBothAccepted(send: () => Promise<AxiosResponse>[]): Promise<boolean> {
  try {
    const answers = await Promise.all(send());
    return answers.every(({ data }) => data?.success === true);
  } catch {
    return false;
  }
}

interface Poke {
  restaurantID?: string;
  viewerID?: string;
  isPoked: boolean;
}

/** Asks a place for vegan dishes, once and for all. It shows at once, and no longer when it failed. */
export const poke =
  ({ restaurantID, viewerID, isPoked }: Poke): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!restaurantID || !viewerID || isPoked) return;
    const body = { type: 'add', platform: device.os };

    dispatch({ type: POKING_RESTAURANT, restaurantID, viewerID });
    const isAccepted = await areBothAccepted(() => [
      http.put(restaurantUrl(restaurantID, 'votes'), body),
      http.put(`${config.api.users}update/voted`, { voted: restaurantID, ...body }),
    ]);
    if (!isAccepted) dispatch({ type: UNPOKING_RESTAURANT, restaurantID, viewerID });
  };

interface Answers {
  restaurantID: string;
  viewerID: string;
  /** Only what the member answered. */
  optionals: object;
}

/** Sends what a member tells of a place, and tells whether the server has it; then it counts in the place's tallies. */
const submitAnswers =
  (answers: Answers, send: () => Promise<AxiosResponse>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { restaurantID } = answers;
    const setSubmitting = (submittingOptionals: boolean) =>
      dispatch(updateField({ type: 'restaurants', _id: restaurantID, value: { submittingOptionals } }));

    setSubmitting(true);
    const isAccepted = await areBothAccepted(() => [
      send(),
      http.put(`${config.api.users}update/infoProvided`, { restaurant: restaurantID, platform: device.os }),
    ]);
    setSubmitting(false);
    if (isAccepted) dispatch({ type: RESTAURANT_INFO_PROVIDED, ...answers });
    return isAccepted;
  };

interface Information extends Partial<Omit<Answers, 'optionals'>> {
  /** What the member was doing, such as "review". */
  source?: string;
  providedInfo?: object;
}

/** After a review of a dish. */
export const submitProvidedInfo =
  ({ restaurantID, viewerID, source, providedInfo }: Information): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!restaurantID || !viewerID || !source || !providedInfo) return;
    const body = { providedInfo, source, platform: device.os };
    const send = () => http.post(restaurantUrl(restaurantID, 'provided-info'), body);
    await dispatch(submitAnswers({ restaurantID, viewerID, optionals: providedInfo }, send));
  };

/** From the form on the page of the place. */
export const submitOptionals =
  ({ restaurantID, viewerID, optionals }: Partial<Answers>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!restaurantID || !viewerID || !optionals) return false;
    const send = () => http.put(restaurantUrl(restaurantID, 'optionals'), { ...optionals, platform: device.os });
    return dispatch(submitAnswers({ restaurantID, viewerID, optionals }, send));
  };

/** Everything about restaurants, as the services index offers it. */
export const restaurants = { fetchOne, follow, poke, submitOptionals, submitProvidedInfo };
