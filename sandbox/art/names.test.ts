/*
 * Checks the art against the running game and against the source. The first test opens one window
 * after another in a sandbox world, collects the paths of pictures that were not built through the
 * replaced trouble.report, and notes help pages without a rule. The second only reads source text
 * and compares the names in it with the kit.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { NotBuilt } from '../../tests/kit/isBuilt';
import { Game } from '../../tests/kit/play';
import { comeIn, forget, passFrame, start } from '../../tests/kit/start';
import { windowNames } from '../../tools/data/windows';
import { trouble } from '../../src/engine';
import { Conf } from '../../src/framework/config/Conf';
import { viewCode } from '../../src/framework/view/ViewCode';
import { Vclose, Vmgr } from '../../src/framework/view/ViewMgr';
import type { WindowName } from '../../src/framework/view/windows';
import { sandbox } from '../sandbox';
import { kit } from './kit';

/** Enough for what a window shows at once. */
const FRAMES = 25;

/** Windows that open with nothing to show ask for pictures of nothing. */
const OF_NOTHING = /undefined|NaN|\/(0|_ske)?\.\w+$|_\.mp3$/;

test.each(['gods', 'rich'])('all that the windows show to %s is painted, and their rules are written', async (account) => {
  forget();
  const world = await sandbox({ account });
  world.state.role.texts.Name = '测试者';
  await start(world);
  const missing = new Set<string>(), speechless: string[] = [];
  new Game(world);
  // Most windows open with nothing in their hands here, and many complain.
  trouble.report = (error) => error instanceof NotBuilt && !OF_NOTHING.test(error.path) && missing.add(error.path);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await comeIn();
  for (const name of [...windowNames()].filter((name) => viewCode.knows(name))) {
    // Not awaited, since a window may fail or never finish with no arguments; the frames below
    // give it time, and a rejection is swallowed so that the round goes on.
    void Vmgr.disableNextOpenCheck().openNamed(name, []).catch(() => {});
    for (let i = 0; i < FRAMES; i++) await passFrame(16);
    // A window that did not open has no view, and then counts as one without help.
    const { helpId = 0 } = (Vmgr.getView(name as WindowName) ?? {}) as { helpId?: number };
    if (helpId && !Conf.RuleData[helpId]) speechless.push(`${name} ${helpId}`);
    Vclose(name as WindowName);
  }
  // Comparing whole lists with an empty one makes a failure print every name at once.
  expect([...missing], 'to be named in the type of a table, or beside the code, in a comment like x_{1..3}_png').toEqual([]);
  expect(speechless, 'to be written in RuleData').toEqual([]);
});

test('every piece of the kit that a skin names is drawn', () => {
  const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => /(?<!\.test)\.ts$/.test(file));
  // Finds only names written out in single quotes after kit/; a name put together at run time
  // escapes this test.
  const named = sources.flatMap((file) => [...readFileSync(`src/${file}`, 'utf8').matchAll(/'kit\/([\w-]+)'/g)].map(([, name]) => name!));
  expect([...new Set(named)].filter((name) => !kit[name])).toEqual([]);
});
