import type { IncomingMessage, ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import { serveMade } from './made';
import { servePicture } from './pictures';
import { Rules } from './rules';
import { Store } from './Store';
import { askWeb } from './web';
import { type Clock, World } from './World';

/** Taken if it is free, so that a restarted sandbox is found where it was. */
const PORT = 5300;

const clock: Clock = {
  now: () => Date.now(),
  after: (ms, call) => void setTimeout(call, ms),
  everyMinute(call) {
    const timer = setInterval(call, 60000).unref();
    return () => clearInterval(timer);
  },
};

interface Options {
  port?: number;
  /** Where the accounts lie; null for accounts that end with the server. */
  folder?: string | null;
  /** Do new players have a guide? */
  teaches?: boolean;
}

type Middleware = (request: IncomingMessage, response: ServerResponse, next: (error?: unknown) => void) => void;

/** Starts the game server on a port of its own. The rest of the world stands behind the port of the page. */
export async function startSandbox({ port, folder = 'build/accounts', teaches }: Options = {}) {
  const rules = await Rules.load();
  const server = await listen(port ?? PORT).catch((error) => {
    if (port || error.code !== 'EADDRINUSE') throw error;
    return listen(0);
  });
  // Last: until now another one may have changed the accounts.
  const world = new World({ clock, store: new Store(folder), rules, teaches });
  world.port = (server.address() as AddressInfo).port;
  server.on('connection', (socket, request) => {
    const visit = world.connect({
      host: hostOf(request),
      send: (frame) => socket.send(frame),
      close: () => socket.close(),
    });
    socket.on('message', (data, isBinary) => (isBinary ? visit.receive(new Uint8Array(data as Buffer)) : visit.leave()));
    socket.on('close', () => world.leave(visit));
    socket.on('error', () => visit.leave());
  });

  const middleware: Middleware = (request, response, next) => {
    answer(world, request, response, next).catch(next);
  };
  return {
    middleware,
    port: world.port,
    world,
    async close() {
      world.close();
      for (const client of server.clients) client.terminate();
      await new Promise((done) => server.close(done));
    },
  };
}

const hostOf = ({ headers }: IncomingMessage) => new URL(`http://${headers.host ?? 'localhost'}`).hostname;

function listen(port: number) {
  return new Promise<WebSocketServer>((done, failed) => {
    const server = new WebSocketServer({ port, host: 'localhost', path: '/', maxPayload: 2 ** 20 });
    server.once('listening', () => done(server)).once('error', failed);
  });
}

async function answer(world: World, request: IncomingMessage, response: ServerResponse, next: () => void) {
  // The shell puts the number of the version before its addresses.
  const url = (request.url = request.url!.replace(/^\/\d+\//, '/'));
  const reply = askWeb(world, `http://${request.headers.host ?? 'localhost'}${url}`, await bodyOf(request));
  if (!reply) return (await serveMade(request, response)) ? undefined : servePicture(request, response, next);
  response.writeHead(200, { 'Content-Type': reply.type, 'Cache-Control': 'no-store' }).end(reply.body);
}

/** The form that was posted. */
async function bodyOf(request: IncomingMessage) {
  if (request.method !== 'POST') return '';
  let text = '';
  for await (const part of request) {
    text += part;
    if (text.length > 2 ** 20) throw new Error('the form is too long');
  }
  return text;
}
