/*
 * Builds the data, then runs the tests and the checks as child processes and boils each down to an
 * outcome of the same shape, so that one table and one sum cover them all. Without filters the
 * type check and the linter run beside the tests; with filters the types follow only after a
 * failure. The tests write straight to the terminal, while what a check says is held back and
 * printed after them. With `--watch` none of this counting happens: control stays with the test
 * runner until it ends.
 */
import { spawn } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { buildAll, buildForTests } from './buildAll';
import { watchData } from './data/build';

export const HELP = `npm test -- [PATHS] [--watch]
  PATHS          run only the tests whose path says so, like src/gallery/garden; if they fail, the types may say why and are checked
  --watch        stay awake, and run them again at each change`;

interface Outcome {
  name: string;
  passed: number;
  failed: number;
  skipped: number;
  seconds: number;
}

const VITEST = 'node_modules/vitest/vitest.mjs';
const RESULT = 'build/test.json';
/**
 * A child whose output is piped sees no terminal and would drop its colours, so they are forced
 * when this process has one.
 */
const COLOURS = process.stdout.isTTY ? { FORCE_COLOR: '1' } : {};

/** Runs a program of the packages. What it says is shown at once, or at its end if `live` is not set. */
function run(file: string, args: string[], live: boolean) {
  return new Promise<{ ok: boolean; said: string }>((done) => {
    const child = spawn(process.execPath, [file, ...args], {
      stdio: ['ignore', live ? 'inherit' : 'pipe', live ? 'inherit' : 'pipe'],
      env: { ...process.env, ...COLOURS },
    });
    let said = '';
    child.stdout?.on('data', (text) => (said += text));
    child.stderr?.on('data', (text) => (said += text));
    // 'close' comes after the output streams have ended, so `said` is whole; it stays empty for a
    // live run. A child ended by a signal has the code null and counts as failed.
    child.on('close', (code) => done({ ok: code === 0, said }));
  });
}

async function check(name: string, file: string, args: string[]): Promise<Outcome & { said: string }> {
  const began = Date.now();
  const { ok, said } = await run(file, args, false);
  return { name, passed: +ok, failed: +!ok, skipped: 0, said: ok ? '' : said, seconds: (Date.now() - began) / 1000 };
}

async function tests(filters: string[]): Promise<Outcome> {
  const began = Date.now();
  // Without this, a run that ends before it writes its result would be counted with the numbers of
  // the run before.
  rmSync(RESULT, { force: true });
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${RESULT}`];
  const { ok } = await run(VITEST, ['run', ...reporters, ...filters], true);
  const result = existsSync(RESULT) ? JSON.parse(readFileSync(RESULT, 'utf8')) : {};
  const { numPassedTests: passed = 0, numFailedTests = 0, numPendingTests: skipped = 0 } = result;
  // A file that does not even load has no failed test.
  const failed = ok ? 0 : Math.max(1, numFailedTests);
  return { name: 'tests', passed, failed, skipped, seconds: (Date.now() - began) / 1000 };
}

/** Runs the tests at each change, until it is ended. */
async function watch(filters: string[]) {
  const unwatch = watchData(() => {});
  const child = spawn(process.execPath, [VITEST, 'watch', ...filters], { stdio: 'inherit' });
  // Ending the child also ends the wait below, so `unwatch` still runs.
  process.once('SIGTERM', () => child.kill());
  await new Promise((done) => child.on('close', done));
  unwatch();
}

/** `npm test` checks everything; `npm test -- src/garden` runs the tests whose path says so. */
export async function main(args: string[]) {
  const { values, positionals: filters } = parseArgs({ args, allowPositionals: true, options: { watch: { type: 'boolean' } } });
  try {
    const isSeen = !filters.length || filters.some((filter) => filter.includes('browser'));
    await (isSeen ? buildAll() : buildForTests());
  } catch (error) {
    console.error(`The data could not be built.\n${error instanceof Error ? error.message : error}\n\n0 passed, 1 failed`);
    return 1;
  }
  if (values.watch) return watch(filters);

  const types = () => check('types', 'node_modules/typescript/bin/tsc', ['--noEmit', '--pretty']);
  // Both start here, before the tests, and run alongside them.
  const checks = filters.length ? [] : [types(), check('linter', 'node_modules/oxlint/bin/oxlint', [])];
  const outcomes: Outcome[] = [await tests(filters)];
  if (filters.length && outcomes[0]!.failed) checks.push(types());
  // Each goes in front: types, then linter, gives linter, types, tests.
  for (const { said, ...outcome } of await Promise.all(checks)) {
    if (said) console.log(`──── ${outcome.name}\n${said}`);
    outcomes.unshift(outcome);
  }
  for (const { name, failed, seconds } of outcomes) {
    console.log(`  ${failed ? '✗' : '✓'} ${name.padEnd(8)} ${seconds.toFixed(1)} s`);
  }
  // A check counts as one: two that pass and tests with 40 passed and 2 failed make 42 passed, 2
  // failed.
  const sum = (key: 'passed' | 'failed' | 'skipped') => outcomes.reduce((all, outcome) => all + outcome[key], 0);
  const skipped = sum('skipped') ? `, ${sum('skipped')} skipped` : '';
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed${skipped}`);
  return sum('failed') ? 1 : 0;
}
