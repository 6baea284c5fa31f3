import type { AddressInfo } from 'node:net';
import { createServer, type Plugin } from 'vite';
import { startSandbox } from '../sandbox/server';
import { bundlePlugin } from './bundle';
import { watchData } from './data/build';
import { liveSandbox, type Sandbox } from './liveSandbox';

/** Holds the address while `npm start` runs. */
export const RUNNING = 'build/running';

interface Options {
  /** The port of the page; left out, the next free one from 5173 on. */
  port?: number;
  /** Rebuild, begin the sandbox anew and reload the page when a source changes. */
  live?: boolean;
  /** Where the sandbox keeps its accounts; null for accounts that end with it. */
  folder?: string | null;
  /** Do new players have a guide? */
  teaches?: boolean;
  /** The client's scripts, if other pages use them too, or other servers. */
  bundle?: Plugin | Promise<Plugin>;
}

export interface Client extends Pick<Sandbox, 'world'> {
  address: string;
  close(): Promise<void>;
}

/** Puts the sandbox behind the address of the page, as its host too; it ends with the page's server. */
export function sandboxPlugin(sandbox: Sandbox): Plugin {
  return {
    name: 'sandbox',
    // What stands behind the page's address chooses the account and the host.
    transformIndexHtml(html, { originalUrl = '/' }) {
      const { search, searchParams } = new URL(originalUrl, 'http://localhost');
      const opener = { tag: 'script', attrs: { type: 'module', src: '/tools/openWindow.ts' } };
      return { html: html.replace('launch.js', (file) => file + search), tags: searchParams.has('open') ? [opener] : [] };
    },
    configureServer(server) {
      server.middlewares.use(sandbox.middleware);
      server.httpServer!.once('close', () => void sandbox.close());
    },
    configurePreviewServer(server) {
      server.middlewares.use(sandbox.middleware);
      server.httpServer.once('close', () => void sandbox.close());
    },
  };
}

/** Serves the client, with the sandbox behind the same address. The data must be built. */
export async function serveClient({ port, live = false, folder, teaches, bundle }: Options = {}): Promise<Client> {
  const accounts = { folder, teaches }, reload = () => server.ws.send({ type: 'full-reload' });
  const [sandbox, scripts] = await Promise.all([
    live ? liveSandbox(accounts, reload) : startSandbox(accounts),
    live ? null : (bundle ?? bundlePlugin()),
  ]);
  const server = await createServer({
    logLevel: 'warn',
    clearScreen: false,
    server: { port, strictPort: port !== undefined, ...(live ? {} : { hmr: false, watch: null }) },
    // They are in the bundle.
    optimizeDeps: { noDiscovery: !live },
    plugins: [sandboxPlugin(sandbox), scripts],
  });
  await server.listen();
  const unwatch = live ? watchData(reload) : undefined;
  const { port: open } = server.httpServer!.address() as AddressInfo;
  return {
    address: `http://localhost:${open}/`,
    world: sandbox.world,
    async close() {
      unwatch?.();
      await server.close();
    },
  };
}
