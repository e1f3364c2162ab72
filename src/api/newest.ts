import { currentSession, type Session } from './session/session';

/** The list has gone on to another question. */
export class Overtaken extends Error {}

/** Shows an answer, and gives back what is true of it now. */
type Arrival = () => unknown;
type Outcome = PromiseSettledResult<Arrival>;

/** Requests for one list that overlap and ask the same. */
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

/** The newest good answer counts, as soon as all that were sent after it have failed. */
function decide({ outcomes, settle }: Burst): void {
  const newest = outcomes.toReversed().find((outcome) => outcome?.status !== 'rejected');
  if (newest !== null) settle(newest ?? outcomes.at(-1)!);
}

/**
 * Sends a request for a list. Of several that ask the same one answer is shown, and all who have asked hear it. Only when
 * all have failed there is a failure. Another question takes the place of the one before.
 */
export function askForList<Answer>(
  list: string,
  question: string,
  request: () => Promise<() => Answer>,
): Promise<Answer> {
  const session = currentSession();
  const last = bursts.get(list);
  const isSame = last?.question === question && last.session === session;
  const burst = isSame ? last : makeBurst(list, question, session);
  bursts.set(list, burst);

  const place = burst.outcomes.push(null) - 1;
  void Promise.allSettled([request()]).then(([outcome]) => {
    burst.outcomes[place] = outcome;
    decide(burst);
  });
  return burst.answer as Promise<Answer>;
}

/** Whatever is still under way for a list comes too late. */
export const forgetRequests = (list: string): void => void bursts.delete(list);
