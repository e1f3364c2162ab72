import type { AxiosResponse } from 'axios';

import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import { POKING_RESTAURANT, RESTAURANT_INFO_PROVIDED, UNPOKING_RESTAURANT } from '@/state/restaurants/actionTypes';
import type { AppThunk } from '@/state/types';

import { updateField } from './fetchData';
import { fetchRestaurant } from './fetchRestaurant';
import { wish } from './lastWish';
import { type FollowTap, toggleFollow } from './toggleFollow';
import { readAccount } from './users/readAccount';

export const follow = ({ restaurantID, ...tap }: FollowTap & { restaurantID?: string }) =>
  toggleFollow('restaurant', restaurantID, tap);

const restaurantUrl = (id: string, change: string) => `${config.api.restaurants}${pathSegment(id)}/${change}`;

type Send = () => Promise<AxiosResponse>;

/** Sends something, and resolves with whether the server has accepted it. */
const sendChange = async (send: Send): Promise<boolean> => (await send()).data?.success === true;
/** Like `sendChange`, but a request without an answer also counts as refused. */
const trySendChange = (send: Send): Promise<boolean> => sendChange(send).catch(() => false);

interface Poke {
  restaurantID?: string;
  viewerID?: string;
  isPoked: boolean;
}

/**
 * Asks a restaurant for vegan dishes. Each member can do this once. The press shows at once, and is reverted after a
 * failure. The member's own record is changed last, since it keeps them from asking again.
 */
export const poke =
  ({ restaurantID, viewerID, isPoked }: Poke): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!restaurantID || !viewerID || isPoked) return;
    const body = { type: 'add', platform: device.os };
    await wish({
      about: `poke ${restaurantID}`,
      isOn: true,
      show: (isOn) => dispatch({ type: isOn ? POKING_RESTAURANT : UNPOKING_RESTAURANT, restaurantID, viewerID }),
      send: async () =>
        (await sendChange(() => http.put(restaurantUrl(restaurantID, 'votes'), body))) &&
        sendChange(() => http.put(`${config.api.users}update/voted`, { voted: restaurantID, ...body })),
      look: async () => (await dispatch(readAccount(viewerID)))?.voted?.includes(restaurantID),
    });
  };

interface Answers {
  restaurantID: string;
  viewerID: string;
  /** Only what the member answered. After a review, the same answers are called `providedInfo`. */
  optionals: object;
}

/**
 * Sends a member's answers about a restaurant. Then notes in the member's record that they need not be asked again.
 * Resolves with whether both have worked. Only then do the answers count in the restaurant's tallies.
 */
const submitAnswers =
  (answers: Answers, sendAnswers: () => Promise<boolean>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { restaurantID } = answers;
    const setSubmitting = (submittingOptionals: boolean) =>
      dispatch(updateField({ type: 'restaurants', _id: restaurantID, value: { submittingOptionals } }));

    setSubmitting(true);
    const note = { restaurant: restaurantID, platform: device.os };
    const isDone =
      (await sendAnswers()) && (await trySendChange(() => http.put(`${config.api.users}update/infoProvided`, note)));
    setSubmitting(false);
    if (isDone) dispatch({ type: RESTAURANT_INFO_PROVIDED, ...answers });
    return isDone;
  };

interface Information extends Partial<Omit<Answers, 'optionals'>> {
  /** What the member was doing, such as "review". */
  source?: string;
  providedInfo?: object;
}

/** For the questions that follow the review of a dish. Resolves with whether the answers have arrived. */
export const submitProvidedInfo =
  ({ restaurantID, viewerID, source, providedInfo }: Information): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!restaurantID || !viewerID || !source || !providedInfo) return false;
    const body = { providedInfo, source, platform: device.os };
    const arrival = trySendChange(() => http.post(restaurantUrl(restaurantID, 'provided-info'), body));
    await dispatch(submitAnswers({ restaurantID, viewerID, optionals: providedInfo }, () => arrival));
    return arrival;
  };

/**
 * Answers that the server has accepted, although the note in the member's record has failed. Another try sends only the
 * note. The keys are the ids of member and restaurant.
 */
const acceptedAnswers = new Map<string, object>();

/** For the form on the restaurant's page. */
export const submitOptionals =
  ({ restaurantID, viewerID, optionals }: Partial<Answers>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!restaurantID || !viewerID || !optionals) return false;
    const key = `${viewerID} ${restaurantID}`;
    const accepted = acceptedAnswers.get(key);
    const body = { ...optionals, platform: device.os };
    const sendAnswers = async () => {
      const areAccepted =
        Boolean(accepted) || (await trySendChange(() => http.put(restaurantUrl(restaurantID, 'optionals'), body)));
      if (areAccepted) acceptedAnswers.set(key, accepted ?? optionals);
      return areAccepted;
    };
    const answers = { restaurantID, viewerID, optionals: accepted ?? optionals };
    const isDone = await dispatch(submitAnswers(answers, sendAnswers));
    if (isDone) acceptedAnswers.delete(key);
    return isDone;
  };

/** Everything about restaurants, as the services index offers it. */
export const restaurants = { fetchOne: fetchRestaurant, follow, poke, submitOptionals, submitProvidedInfo };
