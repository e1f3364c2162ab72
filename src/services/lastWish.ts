import { isRefused, patience, Refusal } from '@/api/doubt';
import { currentSession, type Session, sessionTimeout } from '@/api/session/session';
import { now } from '@/platform/now';
import type { AppThunk } from '@/state/types';

import { change, type Deed } from './deed';

/*
 * A like, a follow or a new profile text shows at once, before the server has it. But the member may press again before
 * there is an answer, a request may fail, and reads may still return the old value. This file sends the changes of one
 * thing one after the other, and makes the screen agree with the server in the end.
 */

/** What a member wants of one thing, such as to like it. */
interface Wish {
  wanted: unknown;
  outcome: Promise<Outcome<unknown>>;
  showAgain: () => void;
  /** When the server accepted the wish. Absent while it is being sent, -Infinity if the server has something else. */
  endedAt?: number;
  /** For how long after `endedAt`, in ms, the wish replaces what is read. */
  staysFor?: number;
}

export interface Outcome<Value> {
  /** What is shown in the end: what the server has, as far as that is known. */
  finalValue: Value;
  /** Whether the server has what was wanted last. */
  isFulfilled: boolean;
}

/** The last wish for each thing, by its `about`. They end with the session, like the requests. */
const wishes = new WeakMap<Session, Map<string, Wish>>();

function wishesOf(session: Session): Map<string, Wish> {
  const known = wishes.get(session) ?? new Map<string, Wish>();
  wishes.set(session, known);
  return known;
}

/**
 * Call this before a read, and call the returned function when the answer has been shown: it shows all newer wishes
 * again, since the answer may not include them. Reads may be behind, so a like, follow or save is shown again for some
 * seconds longer. For other values, the callers use `noteAcceptedChange`.
 */
export function watchWishes(): () => void {
  const asked = now();
  return () => {
    for (const { endedAt = Infinity, staysFor = 0, showAgain } of wishesOf(currentSession()).values())
      if (endedAt + staysFor >= asked) showAgain();
  };
}

interface Change<Value> {
  /** The thing and what is wanted of it, such as "follow brand 123". */
  about: string;
  /** Shows the thing with this value. May be called twice with the same value. */
  show: (value: Value) => void;
  /** Tells the server. False means that it refused. Must not catch errors: they say whether it may have been done. */
  send: (value: Value) => Promise<boolean>;
  /** Called after a failure: asks which value the server has now. Undefined if nobody knows. */
  look: () => Promise<Value | undefined>;
  /** A failed wish stays on the screen until the thing is read again. */
  staysWhenFailed?: boolean;
}

export interface Choice<Value> extends Change<Value> {
  wanted: Value;
  /** What was there before. */
  before: Value;
}

/** Tells the server what is wanted, and resolves with what it has after that, as far as that is known. */
type SendWish<Value> = (wanted: Value, before: Value) => Promise<Value>;

/**
 * An optimistic update. Changes of one thing are sent one after the other, and the last one wins: what is chosen while
 * a request is on its way is sent after it, if it differs. What the server refuses is reverted.
 */
function fulfilLast<Value>(choice: Choice<Value>, sendWish: SendWish<Value>): Promise<Outcome<Value>> {
  const { about, wanted, before, show, staysWhenFailed = false } = choice;
  const session = currentSession();
  const known = wishesOf(session);
  const running = known.get(about);

  show(wanted);
  if (running && running.endedAt === undefined) {
    running.wanted = wanted;
    return running.outcome as Promise<Outcome<Value>>;
  }

  const current = { wanted, showAgain: () => show(current.wanted) };
  const fulfil = async (): Promise<Outcome<Value>> => {
    let serverValue = before;
    let sent: Value;
    do {
      sent = current.wanted;
      serverValue = await sendWish(sent, serverValue);
      if (session.isOver) return { finalValue: sent, isFulfilled: true };
    } while (current.wanted !== sent);
    const finalValue = staysWhenFailed ? sent : serverValue;
    show(finalValue);
    const isFulfilled = serverValue === sent;
    const staysFor = isFulfilled && typeof sent === 'boolean' ? patience.behind : 0;
    const endedAt = finalValue === serverValue ? now() : -Infinity;
    Object.assign(current, { wanted: finalValue, endedAt, staysFor });
    return { finalValue, isFulfilled };
  };
  const outcome = fulfil();
  known.set(about, Object.assign(current, { outcome }));
  return outcome;
}

const tryLook = <Value>({ look }: Change<Value>): Promise<Value | undefined> => look().catch(() => undefined);

/** For texts, and for choices among several values. Each change waits until the outcome of the one before is known. */
export const lastChoice =
  <Value>(choice: Choice<Value>): AppThunk<Promise<Outcome<Value>>> =>
  (dispatch) =>
    fulfilLast(choice, async (wanted, before) => {
      let lastLook: Promise<Value | undefined> | undefined;
      const lookNow = () => (lastLook = tryLook(choice));
      const deed: Deed<Value, Value> = {
        about: choice.about,
        what: wanted,
        async send() {
          if (!(await choice.send(wanted))) throw new Refusal('The server leaves it as it was');
          return wanted;
        },
        async look(tried) {
          const current = await lookNow();
          if (current === undefined) throw new Error('Nobody can say how it stands');
          return current === tried ? tried : undefined;
        },
      };
      try {
        return (await dispatch(change(deed))).result;
      } catch {
        // `change` may have looked already, to find out whether it has failed.
        return (await (lastLook ?? lookNow())) ?? before;
      }
    });

interface WishRequest extends Change<boolean> {
  isOn: boolean;
}

/**
 * A like, a follow or a save. Resolves with the final state. No press waits for a doubt: what seems to have failed is
 * reverted at once, and shown again if the server has done it after all.
 */
export async function wish({ isOn, ...request }: WishRequest): Promise<boolean> {
  const { about, send } = request;
  const known = wishesOf(currentSession());

  const lookAgain = async () => {
    const latest = known.get(about);
    const current = await tryLook(request);
    const isOutdated = latest?.endedAt === undefined || known.get(about) !== latest;
    if (current === undefined || isOutdated) return;
    Object.assign(latest, { wanted: current, endedAt: now() });
    latest.showAgain();
  };
  const sendWish = async (wanted: boolean, before: boolean) => {
    try {
      if (await send(wanted)) return wanted;
    } catch (error) {
      if (!isRefused(error)) sessionTimeout(() => void lookAgain(), patience.untilOver);
    }
    return (await tryLook(request)) ?? before;
  };
  return (await fulfilLast({ ...request, wanted: isOn, before: !isOn }, sendWish)).finalValue;
}
