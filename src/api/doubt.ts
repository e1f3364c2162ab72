import { connection } from '@/platform/connection';
import { now } from '@/platform/now';

import { statusOf } from './errors';
import { sessionTimeout } from './session/session';
import { serverTime } from './serverTime';

/** In milliseconds. */
export const patience = {
  /** So long after it was sent, a request may still be carried out: a server is at work when a line breaks. */
  untilOver: 15_000,
  betweenLooks: 2000,
  /**
   * So long reads may come from a copy of the server that is behind. Whoever looks for what became of a change looks as long,
   * and believes the last read: it may have brought back what stood there before.
   */
  behind: 15_000,
};

/** Whether a record can come from what was sent then. Others are from elsewhere, also when they say the same. */
export const isFromThen = (createdAt: string | number | undefined, sentAt: number): boolean =>
  Math.abs(new Date(createdAt ?? NaN).getTime() - sentAt) < 180_000;

/** The server has heard the request and said no. */
export class Refusal extends Error {}

/** Anything else may have been done all the same: a lost answer, a server that stumbled afterwards. */
export const isRefused = (error: unknown): boolean => error instanceof Refusal || (statusOf(error) ?? 500) < 500;

/** Whether the same may be taken a little later: the request was cut short, or there were too many. */
const mayComeLater = (error: unknown): boolean => [408, 425, 429].includes(statusOf(error) ?? 0);

/** Whether no further try can succeed. */
export const isFinal = (error: unknown): boolean => isRefused(error) && !mayComeLater(error);

/** Whether a read was refused for good. After a log-in the server may say otherwise. */
export const isDenied = (error: unknown): boolean => isFinal(error) && statusOf(error) !== 401;

/** Whether the server itself has failed. What says any other 5xx stands before one that may still be at work. */
export const hasFailed = (error: unknown): boolean => statusOf(error) === 500;

/** How long, in ms, what was sent may still be carried out: `until` is a time of the server. */
export function timeLeft(until: number, moment = now()): number {
  const left = until - serverTime(moment);
  // More than there can be: the phone's clock was ahead when that was sent.
  return left > 2 * patience.untilOver ? 0 : Math.max(0, left);
}

/** Called before something is sent; then tells until when that may still be carried out, should it end in an error. */
export function watchDoubt(): (error: unknown) => Promise<number> {
  const [sentAt, isOff] = [serverTime(), connection.isOff()];
  return async (error) => (isRefused(error) || hasFailed(error) || (await isOff) ? 0 : sentAt + patience.untilOver);
}

/**
 * What has become of a request without a clear answer: looks until it is done, or can no longer arrive, which is `until` a
 * time of the server. An early "no" is no answer. Rejects while nobody can say.
 */
export async function findOut<Result>(
  until: number,
  look: () => Promise<Result | undefined>,
): Promise<Result | undefined> {
  for (;;) {
    const begun = now();
    const found = await look();
    if (found !== undefined || timeLeft(until, begun) === 0) return found;
    await new Promise<void>((resolve) => sessionTimeout(resolve, patience.betweenLooks));
  }
}
