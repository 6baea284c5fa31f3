import { createServer, normalizePath, type ViteDevServer } from 'vite';
import { resolve } from 'node:path';
import { startSandbox } from '../sandbox/server';
import { watchFolder } from './data/watchFolder';

export type Sandbox = Awaited<ReturnType<typeof startSandbox>>;

const CODE = /(?<!\.test)\.ts$/;

/** Reads code again where it has changed, and lets go of what was read before. */
const makeLoader = () =>
  createServer({
    configFile: false, appType: 'custom', logLevel: 'silent', optimizeDeps: { noDiscovery: true },
    server: { middlewareMode: true, hmr: false, ws: false, watch: null },
  });

/** A sandbox that begins anew when its code changes. Its accounts stay; whoever plays connects again. */
export async function liveSandbox(options: Parameters<typeof startSandbox>[0], onRenewed: () => void): Promise<Sandbox> {
  const changed = new Set<string>();
  let sandbox = await startSandbox(options);
  let loader: ViteDevServer | undefined;
  let timer: NodeJS.Timeout | undefined;
  let renewal = Promise.resolve();

  async function renew() {
    try {
      loader ??= await makeLoader();
      for (const file of changed) loader.environments.ssr.moduleGraph.onFileChange(file);
      changed.clear();
      const fresh = (await loader.ssrLoadModule('/sandbox/server.ts')) as { startSandbox: typeof startSandbox }, old = sandbox;
      sandbox = await fresh.startSandbox(options);
      await old.close();
      onRenewed();
    } catch (error) {
      console.error('The sandbox goes on as it was:', (error as Error).stack);
    }
  }
  const hear = (root: string) =>
    watchFolder(root, (file) => {
      if (!CODE.test(file)) return;
      changed.add(normalizePath(resolve(root, file)));
      // What it takes from the client it reads anew the next time.
      if (root !== 'sandbox') return;
      clearTimeout(timer);
      timer = setTimeout(() => void (renewal = renewal.then(renew)), 100);
    });
  const ends = ['sandbox', 'src'].map(hear);
  return {
    get port() {
      return sandbox.port;
    },
    get world() {
      return sandbox.world;
    },
    middleware: (...args) => sandbox.middleware(...args),
    async close() {
      clearTimeout(timer);
      for (const end of ends) end();
      await renewal;
      await Promise.all([sandbox.close(), loader?.close()]);
    },
  };
}
