import type { RefusalRule } from './frame/Trouble';
import type { Sandbox } from './sandbox';

/** How a request can fail: refused, lost on the way, or carried out without an answer. */
export const failures: Record<string, Pick<RefusalRule, 'status' | 'isDone'>> = {
  'is refused': { status: 500 },
  'does not arrive': { status: 0 },
  'is done but unanswered': { status: 0, isDone: true },
};

/** Failures while the server is still at work: a client that looks at once finds no result yet. */
export const earlyFailures: Record<string, Pick<RefusalRule, 'status' | 'takes'>> = {
  'is cut off while the server is at work': { status: 0, takes: 100 },
  'is given up by a gateway while the server is at work': { status: 504, takes: 100 },
};

interface Run {
  /** The sandbox for the next run: a new one, or the same after tidying up. */
  begin: () => Sandbox;
  /** Does what a person would do, and checks the result. The failure comes once, so trying again can help. */
  flow: (sandbox: Sandbox) => Promise<void>;
  /** One of `failures` or `earlyFailures`; it happens once unless `times` says more. */
  how: Pick<RefusalRule, 'status' | 'isDone' | 'takes' | 'times'>;
  /** Which requests can fail. Without it, all those to the API. */
  path?: RefusalRule['path'];
}

/**
 * Runs a flow again and again, each time with the next one of its requests failing, and once undisturbed at the end.
 * Returns the failed requests in order, such as "POST /api/v1/reviews".
 */
export async function refuseInTurn({ begin, flow, how, path = '/api/' }: Run): Promise<string[]> {
  const failed: string[] = [];
  for (;;) {
    const sandbox = begin();
    sandbox.requests.length = 0;
    sandbox.refuse({ times: 1, ...how, path, spare: failed.length });
    const refused = () => sandbox.requests.find(({ isRefused }) => isRefused);
    try {
      await flow(sandbox);
    } catch (error) {
      const request = refused();
      const when = request ? `When ${request.method} ${request.path} failed` : 'Without any failure';
      throw new Error(`${when}: ${error instanceof Error ? error.message : String(error)}`, { cause: error });
    }
    sandbox.comeBack();
    const request = refused();
    if (!request && failed.length === 0) throw new Error('The flow has no such request, so nothing was tried');
    if (!request) return failed;
    failed.push(`${request.method} ${request.path}`);
  }
}
