import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { networkInterfaces } from 'node:os';
import { parseArgs } from 'node:util';

import { getRequestListener } from '@hono/node-server';
import { WebSocketServer } from 'ws';

import { isForeign } from './frame/isForeign';
import { ConnectionLost } from './frame/Trouble';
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
  /** 0 stands for any free port. */
  port?: number;
  /** The folder of an exported web build, served beside the sandbox. */
  webRoot?: string;
  /** Whether phones can reach the server. Otherwise, only this machine can. */
  isOpen?: boolean;
}

/** After this, browsers give up. If the connection only closed, they would send the request again by themselves. */
const invalidAnswer = 'HTTP/1.1 200 OK\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\n';

const cut = (line: Socket) =>
  new Promise<void>((resolve) => line.end(invalidAnswer, resolve)).then(() => line.destroy());

/** Passes WebSockets on to the sandbox. */
function answerSockets(server: Server, sandbox: Sandbox): WebSocketServer {
  const verifyClient = ({ req }: { req: IncomingMessage }) => !isForeign(req.headers);
  const sockets = new WebSocketServer({ server, verifyClient });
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

export async function startServer({ port = 4400, webRoot, isOpen }: ServerOptions = {}): Promise<RunningServer> {
  const sandbox = createSandbox();
  const web = webRoot ? webFiles(webRoot) : undefined;

  async function answer(request: Request): Promise<Response> {
    const { pathname, search } = new URL(request.url);
    const isRead = request.method === 'GET' || request.method === 'HEAD';
    const file = isRead && (await web?.file(pathname, request.headers.get('Range')));
    if (file) return file;
    if (sandbox.owns(pathname) || !isRead) return sandbox.fetch(request);
    // Without a web build, shared links open pages of the web site.
    const page = pathname === '/' ? '/sandbox' : `/site${pathname}${search}`;
    return (await web?.page()) ?? Response.redirect(new URL(page, request.url));
  }

  const listener = getRequestListener(
    (request, { incoming }) =>
      answer(request).catch(async (error: Error) => {
        // Offline, a client gets no answer at all, not even an error.
        if (error instanceof ConnectionLost || request.signal.aborted) await cut(incoming.socket);
        else console.error(error);
        return new Response(null, { status: 500 });
      }),
    { overrideGlobalObjects: false },
  );
  const server = createServer((request, response) => {
    if (isForeign(request.headers)) response.writeHead(403).end('The sandbox only answers pages from this machine.');
    else void listener(request, response);
  });
  const sockets = answerSockets(server, sandbox);
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, isOpen ? undefined : '127.0.0.1', resolve);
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

/** The IP addresses of this machine in the local network. */
const localAddresses = (): string[] =>
  Object.values(networkInterfaces()).flatMap((all = []) =>
    all.filter(({ family, internal }) => family === 'IPv4' && !internal).map((one) => one.address),
  );

async function main(): Promise<void> {
  const { values } = parseArgs({
    options: {
      port: { type: 'string' },
      /** A web build to serve. */
      web: { type: 'string' },
      /** Where the app runs in the browser when the sandbox does not serve it. */
      app: { type: 'string', default: 'http://localhost:8081' },
      /** Lets phones in the same network reach the sandbox. */
      phones: { type: 'boolean' },
    },
  });
  const { address, sandbox } = await startServer({
    port: values.port === undefined ? undefined : Number(values.port),
    webRoot: values.web,
    isOpen: values.phones,
  });
  if (!values.web) sandbox.world.appAddress = values.app;
  // Lets other members answer in the chat.
  sandbox.world.chat.hasAutomaticReplies = true;
  sandbox.world.flags['connect-stream-user-in-feed'] = true;
  // As in a country where selling has begun.
  sandbox.world.flags['sales-post'] = true;
  if (values.phones) {
    const { port } = new URL(address);
    const addresses = localAddresses().map((ip) => `http://${ip}:${port}`);
    console.log(`The sandbox is open to the local network, so that phones can reach it: ${addresses.join(', ')}`);
  }
  const { email, password } = demoMember;
  console.log(
    `The sandbox runs at ${address}, with a control page at ${address}/sandbox\nLog in as ${email} with the password "${password}".`,
  );
}

if (require.main === module) {
  main().catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
}
