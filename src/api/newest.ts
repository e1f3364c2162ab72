import { currentSession, type Session } from './session/session';

/** Requests for one list that overlap and ask the same. */
interface Burst {
  question: string;
  session: Session;
  /** The list has heard how they went. */
  isSettled: boolean;
  /** Whether each of them brought a good answer, in the order in which they were sent. */
  answers: Promise<boolean>[];
}

const bursts = new Map<string, Burst>();

function joinBurst(list: string, question: string): Burst {
  const session = currentSession();
  const last = bursts.get(list);
  if (last && !last.isSettled && last.question === question && last.session === session) return last;
  const burst: Burst = { question, session, isSettled: false, answers: [] };
  bursts.set(list, burst);
  return burst;
}

/** Nothing when the list has no use for it. */
export type Outcome<Answer> = { answer: Answer } | { error: unknown } | undefined;

/**
 * Sends a request for a list, and tells what the list should hear of it. Another question takes the place
 * of the one before. Of several that ask the same, the newest good answer counts. Only when all have failed
 * there is a failure, and whoever asked hears of it.
 */
export async function askForList<Answer>(
  list: string,
  question: string,
  ask: () => Promise<Answer>,
): Promise<Outcome<Answer>> {
  const burst = joinBurst(list, question);
  const asked = ask();
  const isGood = asked.then(
    () => true,
    () => false,
  );
  const next = burst.answers.push(isGood);

  const rivalsFrom = (await isGood) ? next : 0;
  // More may be sent while this one waits.
  for (let place = rivalsFrom; place < burst.answers.length; place += 1) {
    if (await burst.answers[place]) return undefined;
  }
  if (bursts.get(list) !== burst) return undefined;
  burst.isSettled = true;
  return asked.then(
    (answer) => ({ answer }),
    (error: unknown) => ({ error }),
  );
}

/** Whatever is still under way for a list comes too late. */
export const forgetRequests = (list: string): void => void bursts.delete(list);
