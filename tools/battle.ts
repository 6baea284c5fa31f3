/*
 * Fights simulated battles by seed and prints how they went. `main` builds the game's data and
 * calls `ready` first; then it either shows one battle as a table, or cuts a range of seeds into
 * portions, deals them to worker threads and prints the added-up trials. The number it answers is
 * 1 when one of many battles failed or a table never acted, and 0 otherwise; a single battle
 * answers 0.
 */
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { Worker } from 'node:worker_threads';
import { drawSetup } from '../sandbox/battle/draw';
import { fight } from '../sandbox/battle/fight';
import { ready } from '../sandbox/battle/ready';
import { addUp, allOfTables, type Trials } from '../sandbox/battle/trial';
import { STAT_LISTS } from '../src/battle/sim/record/FightRecord';
import { courseOf, nameOf } from './battle/course';
import { buildData } from './data/build';
import { numberIn } from './WrongWord';

/** So many battles a worker fights before it tells how they went. */
const PORTION = 100;

/** Chinese characters take two places. */
function pad(text: string, width: number) {
  // A text of two Chinese characters counts as 4 places and gets 22 spaces at width 26. One that
  // is too wide still gets one space, so it shifts its row but never touches the next column.
  return text + ' '.repeat(Math.max(1, width - [...text].reduce((sum, sign) => sum + (sign > '\u2e80' ? 2 : 1), 0)));
}

const numbers = (values: readonly number[]) => values.map((value) => Math.round(value).toLocaleString('en').padStart(12)).join('');

/** One battle: who fought, who won, and what each of them did. */
function showBattle(seed: number, withLog: boolean) {
  const battle = fight(drawSetup(seed));
  const record = battle.record.createReport(battle.result === 1)!;
  if (withLog) console.log(`${courseOf(record).join('\n')}\n`);
  console.log(`${pad('', 26)}${['damage', 'healing', 'taken'].map((word) => word.padStart(12)).join('')}`);
  for (const list of STAT_LISTS) {
    for (const { HeroNo, Grade, TwinSign, OutPut, Heal, BeHit } of record.stat[list]) {
      // Places without a hero number are empty and get no row.
      if (!HeroNo) continue;
      // The list's name tells the side: a B at its end or `enemy` at its start means B, anything
      // else A.
      const side = /B$|^enemy/.test(list) ? 'B' : 'A', name = `${nameOf(HeroNo)}${TwinSign === 2 ? ' (second body)' : ''}`;
      const note = list.startsWith('assist') ? ' assist' : list.startsWith('team') ? ` ${Grade}` : '';
      console.log(`${pad(`${side}  ${name}${note}`, 26)}${numbers([OutPut, Heal, BeHit])}`);
    }
  }
  const seconds = (battle._duringTime / 1000).toFixed(1);
  console.log(`\nSeed ${seed}: side ${battle.result ? 'A' : 'B'} wins after ${seconds} s (powers ${record.fpA} and ${record.fpB}).`);
}

/** Many battles on all cores. */
async function fightMany(count: number, from: number): Promise<Trials> {
  const portions: { from: number; count: number }[] = [];
  // 250 battles from seed 7 become 7 to 106, 107 to 206 and a last portion of 50 from 207 on.
  for (let at = 0; at < count; at += PORTION) portions.push({ from: from + at, count: Math.min(PORTION, count - at) });
  const workers = Math.min(availableParallelism(), portions.length), done: Trials[] = [];
  await Promise.all(Array.from({ length: workers }, (_, i) => {
    // Dealt in turn: of five portions, the first of two workers gets 0, 2 and 4, the second 1 and
    // 3. There are never more workers than portions, so none goes without.
    const workerData = portions.filter((_, at) => at % workers === i);
    const worker = new Worker(new URL('./battle/worker.mjs', import.meta.url), {
      workerData, resourceLimits: { maxOldGenerationSizeMb: 400 },
    });
    // A worker posts one message for each portion, so only its exit tells that it is through.
    // After an error the promise has already failed, and the exit that follows changes nothing.
    return new Promise<void>((end, fail) => {
      worker.on('message', (trials: Trials) => done.push(trials)).on('error', fail).on('exit', () => end());
    });
  }));
  return addUp(done);
}

function showTrials({ battles, wins, steps, lengths, failures, acted, heroes }: Trials, seconds: number): number {
  console.log(`${battles} battles, ${steps} steps in ${seconds.toFixed(1)} s. Side A won ${((100 * wins) / battles).toFixed(1)} %.`);
  const equal = lengths.reduce((all, n) => all + (n ?? 0), 0);
  // The index counts steps of ten seconds, so battles in `lengths[3]` show as `30 s`. Empty steps
  // are left out, which also avoids dividing by an `equal` of zero.
  const parts = lengths.flatMap((n, i) => (n ? `${i * 10} s ${((100 * n) / equal).toFixed(0)} %` : []));
  console.log(`Heroes against heroes took from ${parts.join(', ')}\n`);
  console.log(`${pad('', 24)}${['wins', 'damage', 'healing', 'taken'].map((word) => word.padStart(10)).join('')}`);
  // Each sum is divided by the hero's own number of battles: 30 wins in 40 print as 75.0 %.
  const share = (part: number, whole: number) => `${((100 * part) / whole).toFixed(1)} %`.padStart(10);
  const rows = Object.entries(heroes).sort(([, a], [, b]) => b.wins / b.battles - a.wins / a.battles);
  for (const [no, { battles: n, wins: won, damage, healing, taken }] of rows) {
    console.log(`${pad(`${no} ${nameOf(Number(no))}`, 24)}${[won, damage, healing, taken].map((part) => share(part, n)).join('')}`);
  }
  const idle = allOfTables().filter((one) => !acted.includes(one));
  if (idle.length) console.log(`\nNever acted: ${idle.join(', ')}`);
  // Only the first 20 failures are printed in full; the last line still counts them all.
  for (const { seed, fault } of failures.slice(0, 20)) console.error(`\nSeed ${seed}: ${fault}`);
  console.log(`\n${failures.length} failed${idle.length ? `, ${idle.length} never acted` : ''}`);
  return failures.length || idle.length ? 1 : 0;
}

export const HELP = `npm run battle -- [options]
  --seed N       which battle, 1 if left out
  --log          also print its course
  --many N       fight so many, from that seed on, and look for faults`;

export async function main(args: string[]) {
  const { values } = parseArgs({
    args, options: { seed: { type: 'string' }, log: { type: 'boolean' }, many: { type: 'string' } },
  });
  const seed = numberIn(values.seed ?? '1', '--seed'), many = numberIn(values.many ?? '0', '--many');
  await buildData();
  ready();
  if (!many) {
    showBattle(seed, !!values.log);
    return 0;
  }
  // The clock starts after the data is built, but the start of the workers counts.
  const began = performance.now(), trials = await fightMany(many, seed);
  return showTrials(trials, (performance.now() - began) / 1000);
}
