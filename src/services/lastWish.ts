import { Refusal } from '@/api/doubt';
import { currentSession, type Session } from '@/api/session/session';
import { now } from '@/platform/now';
import type { AppThunk } from '@/state/types';

import { change, type Deed } from './deed';

/** What a member wants of one thing. */
interface Wish {
  wanted: unknown;
  outcome: Promise<Outcome<unknown>>;
  showAgain: () => void;
  /** When it was settled with the server, which is being told until then. */
  endedAt?: number;
}

interface Outcome<Value> {
  /** What the server has taken last, as far as it is known. */
  stands: Value;
  /** That is what was wanted last. */
  isFulfilled: boolean;
}

/** By what they are about, the last one for each thing. They end with the log-in, like the requests. */
const wishes = new WeakMap<Session, Map<string, Wish>>();

function wishesOf(session: Session): Map<string, Wish> {
  const known = wishes.get(session) ?? new Map<string, Wish>();
  wishes.set(session, known);
  return known;
}

/**
 * Whoever asks for things calls this, and what it gives back once the answer is shown: that may tell of them as they
 * were before the server heard of a wish.
 */
export function watchWishes(): () => void {
  const asked = now();
  return () => {
    for (const { endedAt = Infinity, showAgain } of wishesOf(currentSession()).values())
      if (endedAt >= asked) showAgain();
  };
}

interface Change<Value> {
  /** The thing and what is wanted of it, such as "follow brand 123". */
  about: string;
  /** Draws the thing as it is wanted. It may be told twice. */
  show: (value: Value) => void;
  /** Tells the server; false is its refusal. Errors are handed on, since they say whether it may have been done. */
  send: (value: Value) => Promise<boolean>;
  /** After a failure: what the server has there now, if it says so. */
  look?: () => Promise<Value | undefined>;
  /** A failed wish stays on the screen until the thing is read again. */
  staysWhenFailed?: boolean;
}

interface Choice<Value> extends Change<Value> {
  wanted: Value;
  /** What was there before. */
  before: Value;
}

/** Tells the server, and answers what it has then, as far as that can be known. */
const tell =
  <Value>({ about, send, look }: Change<Value>, wanted: Value, before: Value): AppThunk<Promise<Value>> =>
  async (dispatch) => {
    let seen: Promise<Value | undefined> | undefined;
    const see = () => (seen = Promise.resolve(look?.()).catch(() => undefined));
    const deed: Deed<Value, Value> = {
      about,
      what: wanted,
      async send() {
        if (!(await send(wanted))) throw new Refusal('The server leaves it as it was');
        return wanted;
      },
      look: async (tried) => ((await see()) === tried ? tried : undefined),
    };
    try {
      return (await dispatch(change(deed))).result;
    } catch {
      return (await (seen ?? see())) ?? before;
    }
  };

/**
 * A change that shows at once. Changes of one thing go out one after the other, and the last wish wins: whoever
 * chooses while a request is on its way, or may still arrive, changes what is sent next, if anything. What the server
 * refuses is taken back.
 */
export const lastChoice =
  <Value>(choice: Choice<Value>): AppThunk<Promise<Outcome<Value>>> =>
  (dispatch) => {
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
      let agreed = before;
      let sent: Value;
      do {
        sent = current.wanted;
        agreed = await dispatch(tell(choice, sent, agreed));
        if (session.isOver) return { stands: sent, isFulfilled: true };
      } while (current.wanted !== sent);
      const stands = staysWhenFailed ? sent : agreed;
      show(stands);
      if (stands === agreed) Object.assign(current, { wanted: stands, endedAt: now() });
      else known.delete(about);
      return { stands, isFulfilled: agreed === sent };
    };
    const outcome = fulfil();
    known.set(about, Object.assign(current, { outcome }));
    return outcome;
  };

interface WishRequest extends Change<boolean> {
  isOn: boolean;
}

/** A like, a follow or a save. Answers with the state that stands in the end. */
export const wish =
  ({ isOn, ...request }: WishRequest): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    (await dispatch(lastChoice({ ...request, wanted: isOn, before: !isOn }))).stands;
