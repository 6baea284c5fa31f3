import { existsSync } from 'node:fs';
import type { Connect } from 'vite';

// Until the data builder and the sandbox are there, the tools work without them.

interface Data {
  buildData(): Promise<void>;
  watchData(onChange: () => void): unknown;
}

interface Sandbox {
  startSandbox(options: { port?: number; folder?: string }): Promise<{
    middleware: Connect.NextHandleFunction;
    port: number;
    close(): Promise<void>;
  }>;
}

async function load<T>(path: string): Promise<T | undefined> {
  if (!existsSync(path)) return undefined;
  try {
    return (await import(/* @vite-ignore */ `../${path}`)) as T;
  } catch (error) {
    console.error(`Without ${path}: ${String(error)}`);
    return undefined;
  }
}

export const data = () => load<Data>('tools/data/build.ts');
export const sandbox = () => load<Sandbox>('sandbox/server.ts');

/** Everything that the client reads at run time. */
export async function buildAll() {
  await (await data())?.buildData();
  await (await load<{ buildFont(): Promise<void> }>('tools/font/build.ts'))?.buildFont();
}
