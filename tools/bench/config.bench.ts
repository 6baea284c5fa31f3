import { readFileSync } from 'node:fs';
import { unzipSync } from 'fflate';
import { readText, ValueStream } from '../../src/framework/config/ValueStream';
import { median, timeOf, type Bench } from './figures';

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
    // Taken in turns, so that both meet the same machine.
    const ratios = Array.from({ length: 9 }, () => timeOf(unpack, 100) / timeOf(() => JSON.parse(json), 100));
    return { 'config.vs_json': median(ratios) };
  },
};
