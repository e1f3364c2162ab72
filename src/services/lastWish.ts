import { currentSession, type Session } from '@/api/session/session';

/** What a member wants of one thing while the server is being told. */
interface Wish {
  isOn: boolean;
  /** Ends with the state that stands. */
  outcome: Promise<boolean>;
}

/** By what they are about. They end with the log-in, like the requests. */
const wishes = new WeakMap<Session, Map<string, Wish>>();

function wishesOf(session: Session): Map<string, Wish> {
  const known = wishes.get(session) ?? new Map<string, Wish>();
  wishes.set(session, known);
  return known;
}

export interface WishRequest {
  /** The thing and what is wanted of it, such as "follow brand 123". */
  about: string;
  isOn: boolean;
  /** Draws the thing as it is wanted. It may be told twice. */
  show: (isOn: boolean) => void;
  /** Tells the server; a refusal is false or an error. */
  send: (isOn: boolean) => Promise<boolean>;
  /** A failed wish stays on the screen until the thing is read again. */
  staysWhenFailed?: boolean;
}

/**
 * A like, a follow or a save. It shows at once. Changes of one thing go out one after the other, and the last
 * wish wins: whoever presses while a request is on its way changes what is sent next, if anything. What the
 * server refuses is taken back. Answers with the state that stands in the end.
 */
export function wish({ about, isOn, show, send, staysWhenFailed = false }: WishRequest): Promise<boolean> {
  const session = currentSession();
  const known = wishesOf(session);
  const running = known.get(about);

  show(isOn);
  if (running) {
    running.isOn = isOn;
    return running.outcome;
  }

  const fulfil = async (): Promise<boolean> => {
    let agreed = !isOn;
    let sent: boolean;
    do {
      sent = current.isOn;
      if (await send(sent).catch(() => false)) agreed = sent;
      if (session.isOver) return sent;
    } while (current.isOn !== sent);
    known.delete(about);
    const stands = staysWhenFailed ? sent : agreed;
    // Also after a success: the thing may have been read meanwhile as it was before.
    show(stands);
    return stands;
  };
  const current: Wish = { isOn, outcome: Promise.resolve(isOn) };
  known.set(about, current);
  current.outcome = fulfil();
  return current.outcome;
}
