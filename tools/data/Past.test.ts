/*
 * Checks when Past builds the tables again and when it leaves them alone. Each case gets a
 * temporary project with one tool, one table and one window, builds twice, changes a single file
 * and builds twice more. What is asked is only whether the build function was called.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Past } from './Past';
import { project } from './sources';

function put(file: string, text: string) {
  const path = `${project.folder}/${file}`;
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, text);
}

beforeEach(() => {
  project.folder = mkdtempSync(join(tmpdir(), 'past-'));
  put('tools/data/pack.ts', 'pack');
  put('game/tables/Way.json', '{ "1": { "To": "BagView" } }');
  put('src/bag/BagView.ts', 'export class BagView extends BaseEuiView {}');
});

afterEach(() => {
  rmSync(project.folder, { recursive: true });
  project.folder = '.';
});

/** A run of its own; answers whether it built the tables. */
function builds() {
  // A new Past reads what the last one saved, as a new process would.
  const past = new Past();
  let isBuilt = false;
  past.renew('tables', () => {
    isBuilt = true;
    return { 'public/config.cfg': 'all tables' };
  });
  past.save();
  return isBuilt;
}

// A window's source counts only through the names found in it, so a new field in BagView changes
// nothing, while another base class does. A cut output no longer fits its stamp, and a broken
// past.json reads as no past at all.
test.each([
  ['game/tables/Way.json', '{ "1": { "To": "HeroView" } }', true],
  ['game/tables/Other.json', '{}', true],
  ['src/bag/BagView.ts', 'export class BagView extends Group {}', true],
  ['src/bag/BagView.ts', 'export class BagView extends BaseEuiView { isOpen = true; }', false],
  ['tools/data/pack.ts', 'pack otherwise', true],
  ['build/public/config.cfg', 'all ta', true],
  ['build/past.json', '{ "tools": "too', true],
])('what stands is built again only where something changed: %s, %s', (file, text, isAgain) => {
  expect([builds(), builds()]).toEqual([true, false]);
  put(file, text);
  // The second run shows that the state after the change was saved, too.
  expect([builds(), builds()]).toEqual([isAgain, false]);
});
