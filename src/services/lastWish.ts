import { findOut, hasFailed, isRefused, patience } from '@/api/doubt';
import { serverTime } from '@/api/serverTime';
import { currentSession, type Session } from '@/api/session/session';
import { connection } from '@/platform/connection';
import { now } from '@/platform/now';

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

/** Tells the server, and answers what it has then, as far as that can be known. An early "no" is no answer. */
async function tell<Value>({ send, look }: Change<Value>, wanted: Value, before: Value): Promise<Value> {
  const [sentAt, isOff] = [serverTime(), connection.isOff()];
  let until = 0;
  try {
    if (await send(wanted)) return wanted;
  } catch (error) {
    const isKnown = isRefused(error) || hasFailed(error) || (await isOff);
    if (!isKnown) until = sentAt + patience.untilOver;
  }
  let stands = before;
  await findOut(until, async () => {
    stands = (await look?.().catch(() => undefined)) ?? stands;
    return stands === wanted || undefined;
  });
  return stands;
}

/**
 * A change that shows at once. Changes of one thing go out one after the other, and the last wish wins: whoever
 * chooses while a request is on its way, or may still arrive, changes what is sent next, if anything. What the server
 * refuses is taken back.
 */
export function lastChoice<Value>(choice: Choice<Value>): Promise<Outcome<Value>> {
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
      agreed = await tell(choice, sent, agreed);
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
}

interface WishRequest extends Change<boolean> {
  isOn: boolean;
}

/** A like, a follow or a save. Answers with the state that stands in the end. */
export const wish = async ({ isOn, ...change }: WishRequest): Promise<boolean> =>
  (await lastChoice({ ...change, wanted: isOn, before: !isOn })).stands;
