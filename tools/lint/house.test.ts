/*
 * Writes small source snippets into a temporary folder, runs oxlint over them once with the
 * project's own rules, and checks which rules speak up. The snippets are only linted, not run, so
 * the modules they import need not exist there. `beforeAll` collects the messages by file in
 * `found`, and the tests below only read that map. The linter therefore has to finish before the
 * first of them, and the folder is removed after the last.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';

/**
 * The path matters as much as the code, since the rules depend on where a file lies. The third
 * entry need only be part of what is reported, so a snippet may break a second rule as well. The
 * last row comes to 200 characters: 18 before the zeros, 180 of them and 2 after.
 */
const BROKEN: [file: string, code: string, says: string][] = [
  ['src/engine/core/A.ts', "import '../../framework/Timer';", 'The engine knows nothing above it'],
  ['src/engine/text/B.ts', "import 'pixi.js';", 'Only src/engine/draw knows PixiJS'],
  ['src/engine/text/C.ts', "import type { Text } from 'pixi.js/text'; export type T = Text;", 'Only src/engine/draw knows PixiJS'],
  ['src/framework/D.ts', "import '../hero/HeroModel';", 'The framework imports only the engine'],
  ['src/hero/E.ts', "export * from '../engine/display/Group';", "Import from 'src/engine' itself"],
  ['src/hero/F.ts', "export const f = () => import('../../sandbox/server');", 'The client knows nothing of the sandbox'],
  ['src/hero/G.ts', "import 'node:fs';", 'The client runs in a browser'],
  ['src/ui/V.ts', "import '../hero/HeroModel';", 'Records and widgets know no feature'],
  ['src/battle/result/W.ts', "import '../../pve/campaign/BattleModel';", 'The battle knows no mode'],
  ['src/hero/Y.ts', "import { PeakModel } from '../pvp/peak/PeakModel'; export const y = PeakModel;", 'hero stands below pvp'],
  ['src/battle/sim/H.ts', "import '../../engine';", 'The battle is reckoned without a screen'],
  ['src/battle/sim/I.ts', "import '../../engine/anim/Rig';", 'The battle is reckoned without a screen'],
  ['src/battle/sim/J.ts', "import '../view/BattleView';", 'The battle is reckoned without a screen'],
  ['src/hero/K.ts', 'export const now = () => Date.now();', 'Only the engine touches Date.now'],
  ['src/hero/L.ts', 'export const now = () => new Date();', 'Only the engine touches the time of day'],
  ['src/hero/M.ts', 'export const luck = () => Math.random();', 'Chance comes from the engine'],
  ['sandbox/X.ts', 'export const luck = () => Math.random();', 'Chance comes from the engine'],
  ['src/hero/N.ts', 'export const later = (fn: () => void) => setTimeout(fn, 5);', 'Only the engine touches setTimeout'],
  ['src/hero/O.ts', "export const load = () => fetch('a');", 'Only the engine touches fetch'],
  ['src/hero/P.ts', "export const socket = () => new WebSocket('ws:a');", 'Only the engine touches WebSocket'],
  ['src/hero/Q.ts', 'export const title = () => window.document.title;', 'Only the engine touches window'],
  ['src/hero/R.ts', 'export const title = () => globalThis.document.title;', 'Only the engine touches globalThis'],
  ['src/hero/S.ts', "await import('./A');", 'No await outside a function'],
  ['src/engine/core/T.ts', 'for await (const part of []) console.log(part);', 'No await outside a function'],
  ['src/hero/U.ts', `export const u = [${'0, '.repeat(60)}];`, 'Code is at most 140 wide'],
];

/**
 * Near misses of the rows above, which must stay silent: a type taken from a higher feature, a
 * parameter that is merely called `document`, an `await import` inside a function. `ESkin.ts`
 * holds the same 200 wide list that `U.ts` is refused for, so there the file name decides. Paths
 * must differ from those in BROKEN, because both lists are written to one folder and the later
 * file would replace the earlier.
 */
const SOUND: [file: string, code: string][] = [
  ['src/hero/AView.ts', "import { Group } from '../engine'; import '../bag/BagCtrl'; export const a = () => Group;"],
  ['src/pvp/Z.ts', "import { HeroModel } from '../hero/HeroModel'; export const z = HeroModel;"],
  ['src/hero/Z.ts', "import type { PeakModel } from '../pvp/peak/PeakModel'; export type Z = PeakModel;"],
  ['src/hero/A.test.ts', "import '../../sandbox/play'; import 'node:fs';"],
  ['src/engine/draw/A.ts', "import 'pixi.js'; export const now = () => Date.now() + document.title;"],
  ['src/battle/sim/A.ts', "import '../../engine/core/Clock'; import './B';"],
  ['src/hero/B.ts', 'export const at = (document: number, socket?: WebSocket) => [new Date(document), socket];'],
  ['src/hero/C.ts', "export async function c() { await import('./B'); }"],
  ['src/hero/D.ts', `export const d = '${'wide '.repeat(40)}';`],
  ['src/hero/ESkin.ts', `export const e = [${'0, '.repeat(60)}];`],
  ['src/start.ts', "import { startScreen } from './engine/browser'; void startScreen();"],
  ['src/gallery/A.ts', 'export const page = () => new URLSearchParams(location.search);'],
  ['src/hero/C.test.ts', 'export const settled = () => new Promise((done) => setImmediate(done));'],
  ['sandbox/A.ts', "import '../src/engine/core/Clock'; export const now = Date.now();"],
];

/**
 * Messages by path, one per line. A file without findings has no entry.
 */
const found = new Map<string, string>();
let folder = '';

beforeAll(() => {
  folder = mkdtempSync(join(tmpdir(), 'house-'));
  for (const [file, code] of [...BROKEN, ...SOUND]) {
    mkdirSync(dirname(join(folder, file)), { recursive: true });
    writeFileSync(join(folder, file), code);
  }
  const rules = JSON.parse(readFileSync('.oxlintrc.json', 'utf8'));
  // The plugin is named by its absolute path, because the copied settings lie in the temporary
  // folder, where a relative one would lead nowhere.
  writeFileSync(join(folder, '.oxlintrc.json'), JSON.stringify({ ...rules, jsPlugins: [resolve('tools/lint/house.js')] }));
  // Running inside the folder makes the reported paths relative to it, and so equal to the keys
  // that the tests look up. The exit status is not looked at, since findings are expected here.
  const { stdout } = spawnSync(process.execPath, [resolve('node_modules/oxlint/bin/oxlint'), '--format=json'], {
    cwd: folder,
    encoding: 'utf8',
  });
  for (const { filename, message } of JSON.parse(stdout).diagnostics) {
    found.set(filename, `${found.get(filename) ?? ''}${message}\n`);
  }
});

afterAll(() => rmSync(folder, { recursive: true }));

// The title shows the path and the snippet. A file that drew no message gives undefined, which
// fails too.
test.each(BROKEN)('%s: %s', (file, _code, says) => {
  expect(found.get(file)).toContain(says);
});

test('what the house allows passes', () => {
  // Comparing the messages themselves with an empty list makes a failure print what was reported.
  expect(SOUND.map(([file]) => found.get(file)).filter(Boolean)).toEqual([]);
});
