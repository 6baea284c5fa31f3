import { readFileSync } from 'node:fs';
import { unzipSync } from 'fflate';
import { readText, ValueStream } from '../../src/framework/config/ValueStream';
import type { Bench } from './figures';

/** How long the fastest call takes: the others collect what the bench has left in memory before, which no player has there. */
function fastestOf(call: () => void) {
  const times = Array.from({ length: 300 }, () => {
    const began = performance.now();
    call();
    return performance.now() - began;
  });
  return Math.min(...times);
}

/** Unpacking the game's tables, without the zip, against reading the same rows as JSON. */
export const bench: Bench<'config.vs_json', unknown> = {
  figures: { 'config.vs_json': { unit: 'x', reach: 2 } },
  async measure() {
    const files = unzipSync(readFileSync('build/public/config.cfg'));
    const unpack = () => {
      const values = new ValueStream(files['1']!, ValueStream.split(readText(files['0'])));
      values.read(Infinity);
      return values.root;
    };
    const json = JSON.stringify(unpack());
    return { 'config.vs_json': fastestOf(unpack) / fastestOf(() => JSON.parse(json)) };
  },
};
