import type { LineClient, OpenLine } from '../frame/openLine.types';
import { ownAddress, type RecordedRequest } from '../frame/readRequest';
import { Refusal } from '../frame/Refusal';
import type { Trouble } from '../frame/Trouble';
import type { World } from '../world/World';
import { chatError } from './chatError';
import type { ChatEvent } from './ChatLines';
import { ownUser } from './records';
import { userOfToken } from './userOfToken';

interface Server {
  world: World;
  trouble: Trouble;
  requests: RecordedRequest[];
}

/** A client's WebSocket to the chat service, on which it gets events until it closes. */
export function openChatLine({ world, trouble, requests }: Server, address: string, client: LineClient): OpenLine {
  const url = new URL(address);
  const id = world.newId();
  const origin = url.origin.replace(/^ws/, 'http');
  let isOpen = true;

  /** Ends the connection without telling the client. */
  const close = () => {
    isOpen = false;
    removeLine();
    ignoreCuts();
  };
  /** Ends the connection from this side, and tells the client. */
  const cut = (code?: number, reason?: string) => {
    if (!isOpen) return;
    close();
    client.close(code, reason);
  };
  /** Sends an event. If the connection closes before it arrives, it is lost. */
  const receive = (event: ChatEvent) => {
    const text = JSON.stringify(event).replaceAll(ownAddress, `${origin}/`);
    setTimeout(() => isOpen && client.receive(text), trouble.delay);
  };
  const health = (more?: object) =>
    receive({ type: 'health.check', connection_id: id, cid: '*', created_at: world.clock.iso(), ...more });

  /** Removes the connection from `world.chat.lines`. Does nothing until the connection is there. */
  let removeLine = () => {};
  const ignoreCuts = trouble.onCut(() => cut());

  const record: RecordedRequest = {
    method: 'GET',
    path: url.pathname,
    query: Object.fromEntries(url.searchParams),
    body: undefined,
    headers: {},
    url: address,
  };
  requests.push(record);
  const rule = trouble.ruleFor(record);
  record.isRefused = rule !== undefined;
  // Later, because the caller has to get the line before anything arrives on it.
  setTimeout(() => {
    if (trouble.isOffline || rule) {
      cut();
      return;
    }
    try {
      if (url.pathname !== '/stream/connect') throw chatError(404, 16, 'Nobody answers here');
      const user = userOfToken(world, url.searchParams.get('authorization') ?? undefined);
      removeLine = world.chat.lines.open({ id, user, watched: new Set(), receive });
      health({ me: ownUser(world, user) });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      receive({ type: 'connection.error', error: error.body });
      setTimeout(() => cut(1000, error.message), trouble.delay);
    }
  });

  return {
    // Clients send nothing but pings.
    send: () => {
      if (isOpen) health();
    },
    close,
  };
}
