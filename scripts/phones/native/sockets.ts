import { WebSocket } from 'ws';

// Node's version, kept because the phone's own replaces it later.
const { URL } = globalThis;

/** The native side of `WebSocket`. Each one leads to the sandbox, whatever host it is for. */
export function socketModule(sandbox: string, tell: (event: string, about: object) => void) {
  const sockets = new Map<number, WebSocket>();
  return {
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      const { pathname, search } = new URL(url);
      const socket = new WebSocket(new URL(pathname + search, sandbox.replace(/^http/, 'ws')));
      sockets.set(id, socket);
      socket.on('open', () => tell('websocketOpen', { id, protocol: '' }));
      socket.on('message', (data) => tell('websocketMessage', { id, type: 'text', data: String(data) }));
      socket.on('close', (code, reason) => tell('websocketClosed', { id, code, reason: String(reason) }));
      socket.on('error', ({ message }) => tell('websocketFailed', { id, message }));
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    // Without the closing handshake, which needs globals of Node that phones lack.
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.terminate(),
  };
}
