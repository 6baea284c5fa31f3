import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { openFight } from '../../tests/kit/openFight';
import { Game } from '../../tests/kit/play';
import { comeIn, forget, start } from '../../tests/kit/start';
import { assets } from '../../src/engine';
import { DBFactory } from '../../src/framework/anim/DBFactory';
import { Vclose } from '../../src/framework/view/ViewMgr';
import { sandbox } from '../sandbox';
import { kit } from './kit';
import { artNames } from './names';
import { filesOf } from './paintAll';

/** Windows whose pictures are called after what they show. */
const WINDOWS = [
  'BagView', 'HeroView', 'HeroFrameView', 'SourceWareMainView', 'MYZLMainView', 'EndLessJumpView', 'FunctionSettingView',
  'MagicWareBattleAdjustView', 'BadgeView', 'DungeonFloorMapView',
] as const;

test('the build paints everything that the screens show', async () => {
  const painted = new Set(artNames().flatMap(filesOf));
  const asked = new Set<string>();
  forget();
  const world = await sandbox({ account: 'gods' });
  world.state.role.texts.Name = '测试者';
  await start(world);
  const { read } = assets, game = new Game(world);
  assets.read = (url) => (asked.add(url), read(url));
  vi.spyOn(DBFactory, 'build').mockImplementation(async (_, name) => (filesOf(`dragon/ui/${name}`).forEach((url) => asked.add(url)), null));
  await comeIn();
  await game.settle();
  for (const window of WINDOWS) {
    await game.open(window);
    Vclose(window);
  }
  await openFight(game, 1);
  const missing = [...asked].filter((url) => !painted.has(url) && !existsSync(`build/public/${url}`));
  expect(missing, 'to be named in the type of a table, or in sandbox/art/names.ts').toEqual([]);
  vi.restoreAllMocks();
});

test('every piece of the kit that a skin names is drawn', () => {
  const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => /(?<!\.test)\.ts$/.test(file));
  const named = sources.flatMap((file) => [...readFileSync(`src/${file}`, 'utf8').matchAll(/'kit\/([\w-]+)'/g)].map(([, name]) => name!));
  expect([...new Set(named)].filter((name) => !kit[name])).toEqual([]);
});
