import { findOut, hasFailed, isRefused, patience, timeLeft } from '@/api/doubt';
import { serverTime } from '@/api/serverTime';
import { sessionTimeout } from '@/api/session/session';
import { isSame } from '@/app/utils/changedFields';
import { connection } from '@/platform/connection';
import { triesKey } from '@/state/memberChange';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { whileSending } from './sending';
import { unsentTable } from './unsentTable';

/** A change of something at the server that must happen once, whatever becomes of the line. */
export interface Deed<What, Result> {
  /** Names the thing. What else is done to it waits until this is known to have ended. */
  about: string;
  /** All that is asked for. */
  what: What;
  send: () => Promise<Result>;
  /** What a try at that time (of the server) has done, as far as can be seen by now. Rejects while nobody can say. */
  look: (what: What, sentAt: number) => Promise<Result | undefined>;
}

/** What was done, and how it was asked for: that may have been an earlier try. */
export interface Done<What, Result> {
  what: What;
  result: Result;
}

interface Try {
  key: string;
  what: unknown;
  sentAt: number;
}

/** What was sent and not heard of, by what it is about. The phone remembers it over a restart and a log-out. */
const tries = unsentTable<Try>(triesKey);

/**
 * What has become of the last try, if nobody has heard of it: nothing when it came to nothing. Rejects while nobody can say.
 * Without a `wait` it looks once, and takes no "no" for an answer: reads may be behind.
 */
export const findOutcome =
  <What, Result>(
    { about, look }: Pick<Deed<What, Result>, 'about' | 'look'>,
    wait = patience.untilOver,
  ): AppThunk<Promise<Done<What, Result> | undefined>> =>
  async (_, getState) => {
    const owner = selectViewerId(getState());
    const tried = tries.get(owner, about);
    if (!tried) return undefined;
    const { sentAt } = tried;
    const what = tried.what as What;
    const result = await findOut(sentAt + wait, () => look(what, sentAt));
    // Somebody else may have looked as well, and sent the next one.
    if ((wait || result !== undefined) && isSame(tries.get(owner, about), tried)) tries.drop(owner, about);
    return result === undefined ? undefined : { what, result };
  };

/** Waits while the last try can still arrive. */
export const waitForTry =
  (about: string): AppThunk<Promise<void>> =>
  async (_, getState) => {
    const tried = tries.get(selectViewerId(getState()), about);
    if (!tried) return;
    const left = timeLeft(tried.sentAt + patience.untilOver);
    await new Promise<void>((resolve) => sessionTimeout(resolve, left));
  };

const attempt =
  <What, Result>(deed: Deed<What, Result>): AppThunk<Promise<Done<What, Result>>> =>
  async (dispatch, getState) => {
    const { about: key, what, send } = deed;
    const owner = selectViewerId(getState());
    const isOff = await connection.isOff();
    tries.put(owner, { key, what, sentAt: serverTime() });
    try {
      const result = await send();
      tries.drop(owner, key);
      return { what, result };
    } catch (error) {
      if (isOff || isRefused(error)) tries.drop(owner, key);
      const done = await dispatch(findOutcome(deed, hasFailed(error) ? 0 : undefined)).catch(() => undefined);
      if (done) return done;
      throw error;
    }
  };

/**
 * Makes something new, once. Where an earlier try has made it after all, nothing is sent, and `what` tells how that was
 * asked for: an ordinary change brings what is wanted by now.
 */
export const make =
  <What, Result>(deed: Deed<What, Result>): AppThunk<Promise<Done<What, Result>>> =>
  (dispatch) =>
    whileSending(deed.about, async () => (await dispatch(findOutcome(deed))) ?? dispatch(attempt(deed)));

/** Changes something that is there. An earlier change arrives before it, or never. */
export const change =
  <What, Result>(deed: Deed<What, Result>): AppThunk<Promise<Done<What, Result>>> =>
  (dispatch, getState) =>
    whileSending(deed.about, async () => {
      const earlier = await dispatch(findOutcome(deed));
      if (earlier && isSame(earlier.what, deed.what)) return earlier;
      return dispatch(attempt(deed)).catch((error: unknown) => {
        // That one is over, and may be done again: the next one need not wait for it.
        if (hasFailed(error)) tries.drop(selectViewerId(getState()), deed.about);
        throw error;
      });
    });
