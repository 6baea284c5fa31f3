/*
 * Puts what lies below `game/files` under `public/` at the same path, skipping names without an
 * ending and writing JSON anew without its spacing.
 */
import { filesIn, readBytes, readJson } from './sources';
import type { Files } from './write';

/** Files that the client reads as they stand. */
export function buildFiles(): Files {
  return Object.fromEntries(
    filesIn('game/files', '').filter((file) => /\.\w+$/.test(file)).map((file) => {
      const content = file.endsWith('.json') ? JSON.stringify(readJson(file)) : readBytes(file);
      return [`public/${file.slice('game/files/'.length)}`, content];
    }),
  );
}
