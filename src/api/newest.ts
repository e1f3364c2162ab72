import { currentSession, type Session } from './session/session';

/** The list was asked for something else meanwhile, such as another sort order. */
export class Overtaken extends Error {}

/** Puts an answer into the state, and returns it with the changes that were made since the request. */
type ShowAnswer = () => unknown;
type Outcome = PromiseSettledResult<ShowAnswer>;

/** Requests for one list that overlap and have the same question. */
interface Burst {
  question: string;
  session: Session;
  /** In the order in which they were sent; null while one is on its way. */
  outcomes: (Outcome | null)[];
  settle: (outcome: Outcome) => void;
  answer: Promise<unknown>;
}

const bursts = new Map<string, Burst>();

function makeBurst(list: string, question: string, session: Session): Burst {
  let settle: Burst['settle'] = () => {};
  const settled = new Promise<Outcome>((resolve) => (settle = resolve));
  const answer = settled.then((outcome) => {
    if (bursts.get(list) !== burst) throw new Overtaken('The list has another question now');
    bursts.delete(list);
    if (outcome.status === 'rejected') throw outcome.reason;
    return outcome.value();
  });
  const burst: Burst = { question, session, outcomes: [], settle, answer };
  return burst;
}

/** The newest good answer counts, as soon as all requests that were sent after it have failed. */
function settleIfDecided({ outcomes, settle }: Burst): void {
  const newestNotFailed = outcomes.toReversed().find((outcome) => outcome?.status !== 'rejected');
  const isOnItsWay = newestNotFailed === null;
  const haveAllFailed = newestNotFailed === undefined;
  if (!isOnItsWay) settle(haveAllFailed ? outcomes.at(-1)! : newestNotFailed);
}

/**
 * Sends a request for a list. Overlapping requests with the same question share one result: the newest good answer, or
 * a failure if all of them fail. A request with another question replaces them, and they end as `Overtaken`.
 */
export function askForList<Answer>(
  list: string,
  question: string,
  request: () => Promise<() => Answer>,
): Promise<Answer> {
  const session = currentSession();
  const running = bursts.get(list);
  const isSameQuestion = running?.question === question && running.session === session;
  const burst = isSameQuestion ? running : makeBurst(list, question, session);
  bursts.set(list, burst);

  const index = burst.outcomes.push(null) - 1;
  void Promise.allSettled([request()]).then(([outcome]) => {
    burst.outcomes[index] = outcome;
    settleIfDecided(burst);
  });
  return burst.answer as Promise<Answer>;
}

/** Drops the requests for a list that are still under way: they end as `Overtaken`. */
export const forgetRequests = (list: string): void => void bursts.delete(list);
