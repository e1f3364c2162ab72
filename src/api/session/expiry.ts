/** When a token expires, in ms since 1970. 0 if the token does not say. */
export function expiryOf(token: string | null | undefined): number {
  try {
    const claims = (token ?? '').split('.')[1] ?? '';
    const { exp } = JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/'))) as { exp?: unknown };
    return typeof exp === 'number' ? exp * 1000 : 0;
  } catch {
    return 0;
  }
}

/** The token must still be valid when the request arrives. */
const MARGIN_MS = 30_000;

export const isValid = (token: string): boolean => expiryOf(token) > Date.now() + MARGIN_MS;
