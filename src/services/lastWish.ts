import { currentSession, type Session } from '@/api/session/session';

/** What a member wants of one thing while the server is being told. */
interface Wish {
  wanted: unknown;
  outcome: Promise<Outcome<unknown>>;
}

interface Outcome<Value> {
  /** What the server has taken last, as far as it is known. */
  stands: Value;
  /** That is what was wanted last. */
  isFulfilled: boolean;
}

/** By what they are about. They end with the log-in, like the requests. */
const wishes = new WeakMap<Session, Map<string, Wish>>();

function wishesOf(session: Session): Map<string, Wish> {
  const known = wishes.get(session) ?? new Map<string, Wish>();
  wishes.set(session, known);
  return known;
}

interface Change<Value> {
  /** The thing and what is wanted of it, such as "follow brand 123". */
  about: string;
  /** Draws the thing as it is wanted. It may be told twice. */
  show: (value: Value) => void;
  /** Tells the server; a refusal is false or an error. */
  send: (value: Value) => Promise<boolean>;
  /** A failed wish stays on the screen until the thing is read again. */
  staysWhenFailed?: boolean;
}

interface Choice<Value> extends Change<Value> {
  wanted: Value;
  /** What was there before. */
  before: Value;
}

/**
 * A change that shows at once. Changes of one thing go out one after the other, and the last wish wins: whoever
 * chooses while a request is on its way changes what is sent next, if anything. What the server refuses is taken back.
 */
export function lastChoice<Value>(choice: Choice<Value>): Promise<Outcome<Value>> {
  const { about, wanted, before, show, send, staysWhenFailed = false } = choice;
  const session = currentSession();
  const known = wishesOf(session);
  const running = known.get(about);

  show(wanted);
  if (running) {
    running.wanted = wanted;
    return running.outcome as Promise<Outcome<Value>>;
  }

  const current = { wanted };
  const fulfil = async (): Promise<Outcome<Value>> => {
    let agreed = before;
    let sent: Value;
    do {
      sent = current.wanted;
      if (await send(sent).catch(() => false)) agreed = sent;
      if (session.isOver) return { stands: sent, isFulfilled: true };
    } while (current.wanted !== sent);
    known.delete(about);
    const stands = staysWhenFailed ? sent : agreed;
    // Also after a success: the thing may have been read meanwhile as it was before.
    show(stands);
    return { stands, isFulfilled: agreed === sent };
  };
  const outcome = fulfil();
  known.set(about, Object.assign(current, { outcome }));
  return outcome;
}

export interface WishRequest extends Change<boolean> {
  isOn: boolean;
}

/** A like, a follow or a save. Answers with the state that stands in the end. */
export const wish = async ({ isOn, ...change }: WishRequest): Promise<boolean> =>
  (await lastChoice({ ...change, wanted: isOn, before: !isOn })).stands;
