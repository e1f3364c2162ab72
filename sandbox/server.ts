import { createServer, type Server } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { parseArgs } from 'node:util';

import { getRequestListener } from '@hono/node-server';
import { WebSocketServer } from 'ws';

import { DeadLine } from './frame/Trouble';
import { createSandbox, type Sandbox } from './sandbox';
import { demoMember } from './seed/people';
import { webFiles } from './webFiles';

interface RunningServer {
  /** Such as "http://localhost:4400". */
  address: string;
  sandbox: Sandbox;
  close(): Promise<void>;
}

interface ServerOptions {
  /** 0 takes any free one. */
  port?: number;
  /** The folder of an exported web build, served beside the sandbox. */
  webRoot?: string;
}

/** A browser that hears nothing on a line that it has used before asks again by itself; at this it gives up. */
const nonsense = 'HTTP/1.1 200 OK\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\n';

const cut = (line: Socket) => new Promise<void>((resolve) => line.end(nonsense, resolve)).then(() => line.destroy());

/** Lines that stay open, beside the requests. */
function answerSockets(server: Server, sandbox: Sandbox): WebSocketServer {
  const sockets = new WebSocketServer({ server });
  sockets.on('connection', (socket, { headers, url }) => {
    const line = sandbox.openLine(`ws://${headers.host}${url}`, {
      receive: (text) => socket.send(text),
      close: (code, reason) => (code ? socket.close(code, reason) : socket.terminate()),
    });
    socket.on('message', (data) => line.send(String(data)));
    socket.on('close', () => line.close());
  });
  return sockets;
}

export async function startServer({ port = 4400, webRoot }: ServerOptions = {}): Promise<RunningServer> {
  const sandbox = createSandbox();
  const web = webRoot ? webFiles(webRoot) : undefined;

  async function answer(request: Request): Promise<Response> {
    const { pathname, search } = new URL(request.url);
    const isRead = request.method === 'GET' || request.method === 'HEAD';
    const file = isRead && (await web?.file(pathname));
    if (file) return file;
    if (sandbox.owns(pathname) || !isRead) return sandbox.fetch(request);
    // Without the app, the web site answers the links that people share.
    const place = pathname === '/' ? '/sandbox' : `/site${pathname}${search}`;
    return (await web?.page()) ?? Response.redirect(new URL(place, request.url));
  }

  const listener = getRequestListener(
    (request, { incoming }) =>
      answer(request).catch(async (error: Error) => {
        // Offline means that the line is dead, not that it says so.
        if (error instanceof DeadLine || request.signal.aborted) await cut(incoming.socket);
        else console.error(error);
        return new Response(null, { status: 500 });
      }),
    { overrideGlobalObjects: false },
  );
  const server = createServer(listener);
  const sockets = answerSockets(server, sandbox);
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });

  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    sandbox,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
        for (const socket of sockets.clients) socket.terminate();
      }),
  };
}

async function main(): Promise<void> {
  const { values } = parseArgs({ options: { port: { type: 'string' }, web: { type: 'string' } } });
  const { address, sandbox } = await startServer({
    port: values.port === undefined ? undefined : Number(values.port),
    webRoot: values.web,
  });
  // Whoever tries the app finds the chat alive.
  sandbox.world.chat.hasCompany = true;
  sandbox.world.flags['connect-stream-user-in-feed'] = true;
  const { email, password } = demoMember;
  console.log(
    `The sandbox runs at ${address}; trouble on demand at ${address}/sandbox\nLog in as ${email} with the password "${password}".`,
  );
}

if (require.main === module) {
  main().catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
}
