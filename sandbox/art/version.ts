/*
 * Derives the name of the picture cache from a hash over sources and tables, so that a change in
 * either leads to another folder. The hash is worked out once per process; files edited while it
 * runs do not alter it.
 */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const ROOT = fileURLToPath(new URL('../..', import.meta.url));
let version: string | undefined;

/** Changes with everything that pictures follow from: this folder and the tables. */
export function painterVersion(): string {
  if (version) return version;
  const sum = createHash('sha1');
  for (const folder of ['sandbox/art', 'game/tables']) {
    const files = readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' });
    // Sorting fixes the order in which files enter the hash, since the order of a directory
    // listing is not guaranteed. Tests are left out because they do not shape a picture.
    for (const file of files.filter((name) => /\.(ts|json)$/.test(name) && !name.endsWith('.test.ts')).sort()) {
      // The relative path is hashed along with the content, so a renamed file changes the version
      // too.
      sum.update(file).update(readFileSync(join(ROOT, folder, file)));
    }
  }
  return (version = sum.digest('hex').slice(0, 12));
}

export const cacheFolder = () => join(ROOT, 'build/art', painterVersion());
