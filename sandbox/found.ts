import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const here = fileURLToPath(new URL('.', import.meta.url));

/** What the files hold whose path in this folder is like that, in the order of their names: none has to be entered in a list. */
export function found(path: RegExp): Promise<Record<string, unknown>[]> {
  const files = readdirSync(here, { recursive: true, encoding: 'utf8' }).map((file) => file.replaceAll('\\', '/'));
  // Named as others import it: a file that has two names can be there twice, each with a state of its own.
  return Promise.all(files.filter((file) => path.test(file) && /(?<!\.test)\.ts$/.test(file)).sort().map((file) => import(/* @vite-ignore */ `./${file}`)));
}
