import { existsSync } from 'node:fs';
import { filesOf } from '../../sandbox/art/addresses';
import { artNames } from '../../sandbox/art/names';

let painted: Set<string> | undefined;

/** Is the file in the built client? The sandbox paints whatever is asked for, the build only what it knows the name of. */
export function isBuilt(path: string): boolean {
  painted ??= new Set(artNames().flatMap(filesOf));
  return painted.has(path) || existsSync(`build/public/${path}`);
}

/** Somebody asked for a file that would be missing on the web. */
export class NotBuilt extends Error {
  override name = 'NotBuilt';

  constructor(readonly path: string) {
    super(`The build does not paint ${path}: name it in the type of a table, or beside the code, in a comment like x_{1..3}_png`);
  }
}
