/*
 * Plays 40 seeded battles three times over. The first round only warms up, the second takes the
 * times and the size of the packed record, the third measures how the heap grows. The rounds are
 * apart because reading the memory and stopping every few steps would spoil the times. The same
 * seeds serve each round.
 */
import { deflateSync, strToU8 } from 'fflate';
import { drawHeroes } from '../../sandbox/battle/draw';
import { begin, setupOf } from '../../sandbox/battle/fight';
import { ready } from '../../sandbox/battle/ready';
import type { Lineup } from '../../sandbox/battle/Lineup';
import type { Battle } from '../../src/battle/sim/Battle';
import { Random } from '../../src/engine/core/random';
import { Conf } from '../../src/framework/config/Conf';
import { median, type Bench } from './figures';

const BATTLES = 40;
/** Steps between two looks at the memory: few, so that it is seldom swept in between. */
const SLICE = 30;
const MINUTE = 60_000;

/** Five with an assist, all spirits and all magic wares. */
function whole(random: Random): Lineup {
  const { fighters } = drawHeroes(random, { grade: 50, rare: 6 });
  // Whoever fights already is left out, so the assist is a hero of another number. It takes its
  // other values from the first fighter.
  const others = Object.keys(Conf.HeroData).map(Number).filter((no) => !fighters.some((one) => one.no === no));
  const assist = { ...fighters[0]!, no: random.pick(others)!, pos: 6 };
  return { fighters, assist, elfs: Object.keys(Conf.ElfTreesInfo).map(Number), magics: Object.keys(Conf.MagicStar).map(Number) };
}

function start(seed: number): Battle {
  const random = new Random(seed);
  // Both sides draw from one Random, the second going on where the first stopped, so the order of
  // these calls belongs to what a seed means.
  return begin(setupOf(whole(random), whole(random), seed));
}

/** Five heroes against five with all that can come along, recording, on one core. */
export const bench: Bench<'sim.steps' | 'sim.battles' | 'sim.garbage' | 'sim.record_kB', unknown> = {
  figures: {
    'sim.steps': { unit: 'steps/s', reach: 30_000, aim: 100_000, isLeast: true },
    'sim.battles': { unit: 'battles/s', reach: 8, aim: 30, isLeast: true },
    'sim.garbage': { unit: 'B', reach: 2000, aim: 200 },
    'sim.record_kB': { unit: 'kB', reach: 60, aim: 25 },
  },
  async measure() {
    ready();
    for (let seed = 1; seed <= BATTLES; seed++) start(seed).play();

    const speeds: number[] = [], times: number[] = [], sizes: number[] = [];
    let garbage = 0, slices = 0;
    for (let seed = 1; seed <= BATTLES; seed++) {
      // The declarations run from left to right: `began` is before the setup and `set` after it.
      // Steps per second leave the setup out, battles per second count it in.
      const began = performance.now(), battle = start(seed), set = performance.now();
      battle.play();
      const end = performance.now();
      speeds.push((1000 * battle.steps) / (end - set));
      times.push(end - began);
      const record = strToU8(JSON.stringify(battle.record.createReport(true)));
      // Scaled to one minute of battle, so that long and short ones compare: 30,000 packed bytes
      // over a _duringTime of 90,000 give 20 kB.
      sizes.push((deflateSync(record).length * MINUTE) / battle._duringTime / 1000);
    }
    for (let seed = 1; seed <= BATTLES; seed++) {
      for (const battle = start(seed); !battle.isEnd;) {
        const before = process.memoryUsage().heapUsed;
        battle.play(battle.steps + SLICE);
        const more = process.memoryUsage().heapUsed - before;
        // The heap shrank, so it was swept during this slice and the growth is unknown. The slice
        // counts neither in the sum nor in the number of slices.
        if (more < 0) continue;
        garbage += more;
        slices++;
      }
    }
    return {
      'sim.steps': median(speeds),
      'sim.battles': 1000 / median(times),
      'sim.garbage': garbage / slices / SLICE,
      'sim.record_kB': median(sizes),
    };
  },
};
