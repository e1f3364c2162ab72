/** Whether an answer is a refusal in spite of its 2xx status: the body has `err`, `error` or `success: false`. */
export function isRefusal(body: unknown): boolean {
  const { err, error, success } = Object(body) as Record<string, unknown>;
  return Boolean(err) || Boolean(error) || success === false;
}

/** Whether the body of a 2xx answer is an object or a list, and no refusal. */
export const isRecord = (body: unknown): boolean => typeof body === 'object' && body !== null && !isRefusal(body);
