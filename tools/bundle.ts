import { readdirSync } from 'node:fs';
import { relative } from 'node:path';
import { build, type Plugin, type Rolldown } from 'vite';

/** What pages begin with or ask for by its address: their own scripts, and all of the engine. */
const SCRIPTS = [
  'src/start.ts',
  'src/gallery/main.ts',
  'tools/openWindow.ts',
  ...readdirSync('src/engine', { recursive: true, encoding: 'utf8' })
    .filter((file) => /^(?!.*\.test)[^.]+\.ts$/.test(file))
    .map((file) => `src/engine/${file}`),
];

/**
 * Sends the scripts of the client as a few large files in place of a thousand small ones; those that a page asks for
 * keep their addresses. They stay as they are when the server starts.
 */
export async function bundlePlugin(more: readonly string[] = []): Promise<Plugin> {
  const { output } = (await build({
    logLevel: 'error',
    publicDir: false,
    build: {
      write: false,
      minify: false,
      reportCompressedSize: false,
      rolldownOptions: {
        input: [...SCRIPTS, ...more],
        preserveEntrySignatures: 'strict',
        output: { entryFileNames: ({ facadeModuleId }) => relative('.', facadeModuleId!).replaceAll('\\', '/') },
      },
    },
  })) as Rolldown.RolldownOutput;
  const scripts = new Map(output.flatMap((file) => (file.type === 'chunk' ? [[`/${file.fileName}`, file.code]] : [])));
  return {
    name: 'bundle',
    configureServer({ middlewares }) {
      middlewares.use(({ url }, response, next) => {
        const code = scripts.get(url!.split('?')[0]!);
        if (code === undefined) next();
        else response.writeHead(200, { 'Content-Type': 'text/javascript', 'Cache-Control': 'no-cache' }).end(code);
      });
    },
  };
}
