import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { threadId } from 'node:worker_threads';

const folder = fileURLToPath(new URL('../../build/art', import.meta.url));

/** Pictures that were painted before, by what they were made of: whatever else changes, they stay. */
export const painted = {
  placeOf(...madeOf: (string | number | boolean | object | undefined)[]): string {
    const key = createHash('sha1').update(JSON.stringify(madeOf)).digest('hex');
    return join(folder, key.slice(0, 2), `${key}.png`);
  },

  find(place: string): Uint8Array | null {
    try {
      return new Uint8Array(readFileSync(place));
    } catch {
      return null;
    }
  },

  /** Whoever reads meanwhile finds the whole file or none. */
  keep(place: string, png: Uint8Array): Uint8Array {
    const part = `${place}.${process.pid}.${threadId}`;
    mkdirSync(join(place, '..'), { recursive: true });
    writeFileSync(part, png);
    renameSync(part, place);
    return png;
  },
};
