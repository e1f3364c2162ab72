import { viewerRecord } from '@sandbox/records/people';
import type { Sandbox } from '@sandbox/sandbox';

import { setDefaultAuthorization } from '@/api/http';
import type { ViewerRecord } from '@/state/records/user';
import type { makeStore } from '@/state/store';
import { RECEIVED_VIEWER } from '@/state/users/actionTypes';

/** Makes a seeded member the viewer, for the server and for the store, without the way through the screens. */
export function logIn(server: Sandbox, store: ReturnType<typeof makeStore>, username = 'robin'): ViewerRecord {
  const data = viewerRecord(server.world, server.world.people.named(username));
  setDefaultAuthorization(server.tokenOf(username));
  store.dispatch({ type: RECEIVED_VIEWER, data });
  return data;
}
