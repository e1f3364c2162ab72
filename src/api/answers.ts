/** A refusal that comes with a good status: the body says `err`, `error` or `success` false. */
export function isRefusal(body: unknown): boolean {
  const { err, error, success } = Object(body) as Record<string, unknown>;
  return Boolean(err) || Boolean(error) || success === false;
}

/** Whether a read with a good status has brought something, and no refusal. */
export const isRecord = (body: unknown): boolean => typeof body === 'object' && body !== null && !isRefusal(body);
