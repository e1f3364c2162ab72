import { findOut, hasServerFailed, isRefused, patience, timeLeft } from '@/api/doubt';
import { serverTime } from '@/api/serverTime';
import { sessionTimeout } from '@/api/session/session';
import { isSame } from '@/app/utils/changedFields';
import { connection } from '@/platform/connection';
import { triesKey } from '@/state/memberChange';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { runInTurn } from './sending';
import { unsentTable } from './unsentTable';

/*
 * If the connection fails during a request, the server may have carried it out all the same. Sending it again could
 * make a second post or gift, and giving up could lose it. So this file remembers each request until its outcome is
 * known, and looks at the server before anything is sent again.
 */

/** A change on the server that must happen exactly once, even if the connection fails. */
export interface Deed<What, Result> {
  /** Names the thing that is changed. Another deed with the same name waits until the outcome of this one is known. */
  about: string;
  /** All that is asked for. */
  what: What;
  send: () => Promise<Result>;
  /**
   * Looks for the result of a try that asked for `what` at `sentAt` (server time). Resolves with undefined if there is
   * none, and rejects without a clear answer.
   */
  look: (what: What, sentAt: number) => Promise<Result | undefined>;
}

/** The result, and what was asked for. Both may come from an earlier try. */
export interface Done<What, Result> {
  what: What;
  result: Result;
}

interface Try {
  key: string;
  what: unknown;
  sentAt: number;
}

/** The last try for each `about` whose outcome is unknown. The phone remembers it over a restart and a log-out. */
const tries = unsentTable<Try>(triesKey);

/**
 * If the outcome of the last try is unknown, finds out what that try has done. Resolves with undefined if it has done
 * nothing, and rejects without a clear answer. With a `wait` of 0 it looks only once. If it finds nothing then, the try
 * may still have succeeded, since reads may be behind.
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
    const isOutcomeKnown = result !== undefined || wait > 0;
    // Another caller may have found out as well, and sent the next try.
    const isLastTry = isSame(tries.get(owner, about), tried);
    if (isOutcomeKnown && isLastTry) tries.drop(owner, about);
    return result === undefined ? undefined : { what, result };
  };

/** Waits until the last try of a deed can no longer arrive. */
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
      const hasSurelyFailed = isOff || isRefused(error);
      if (hasSurelyFailed) tries.drop(owner, key);
      // If the server itself has failed, there is only one look, so that the press fails at once.
      const wait = hasServerFailed(error) ? 0 : undefined;
      const done = await dispatch(findOutcome(deed, wait)).catch(() => undefined);
      if (done) return done;
      throw error;
    }
  };

/**
 * Makes something new, once. If an earlier try has made it after all, nothing is sent, and the result has the `what` of
 * that try. If that differs from what is wanted now, the caller sends an ordinary change.
 */
export const make =
  <What, Result>(deed: Deed<What, Result>): AppThunk<Promise<Done<What, Result>>> =>
  (dispatch) =>
    runInTurn(deed.about, async () => (await dispatch(findOutcome(deed))) ?? dispatch(attempt(deed)));

/** Changes something that exists. First waits until the change before this one has arrived, or can no longer arrive. */
export const change =
  <What, Result>(deed: Deed<What, Result>): AppThunk<Promise<Done<What, Result>>> =>
  (dispatch, getState) =>
    runInTurn(deed.about, async () => {
      const earlier = await dispatch(findOutcome(deed));
      if (earlier && isSame(earlier.what, deed.what)) return earlier;
      return dispatch(attempt(deed)).catch((error: unknown) => {
        // This change may be repeated without harm, so the next one need not look for it first.
        if (hasServerFailed(error)) tries.drop(selectViewerId(getState()), deed.about);
        throw error;
      });
    });
