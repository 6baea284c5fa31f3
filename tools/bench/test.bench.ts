/*
 * Times five runs of one tiny test through npm, so that the figure is nearly all start-up.
 */
import { spawnSync } from 'node:child_process';
import { median, type Bench } from './figures';

export const bench: Bench<'test.one'> = {
  figures: { 'test.one': { unit: 's', reach: 3, aim: 1 } },
  async measure() {
    const seconds = Array.from({ length: 5 }, () => {
      const began = performance.now();
      const args = ['test', '--', 'tools/bench/small.test.ts'];
      const { status } = spawnSync('npm', args, { shell: process.platform === 'win32' });
      // A run that breaks off early would pass for a fast one. The status is null if npm could not
      // start.
      if (status !== 0) throw new Error('The small test failed.');
      return (performance.now() - began) / 1000;
    });
    return { 'test.one': median(seconds) };
  },
};
