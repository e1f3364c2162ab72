/*
 * Builds a request with the member's token and hands it straight to the sandbox, without the
 * global `fetch`.
 */
import type { Sandbox } from '@sandbox/sandbox';

/** Asks the product's API in the name of a member. */
export async function askSandbox(sandbox: Sandbox, username: string, method: string, path: string, body?: object) {
  const headers = { Authorization: `bearer ${sandbox.tokenOf(username)}`, 'Content-Type': 'application/json' };
  const sent = { method, headers, body: body && JSON.stringify(body) };
  const answer = await sandbox.fetch(new Request(`http://sandbox.test/api/${path}`, sent));
  // Rejects if the answer has no JSON body.
  return { status: answer.status, body: await answer.json() };
}
