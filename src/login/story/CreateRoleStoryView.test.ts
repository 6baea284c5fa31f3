import { afterEach, expect, test } from 'vitest';
import { sandbox } from '../../../sandbox/sandbox';
import { Game } from '../../../tests/kit/play';
import { comeIn, forget, start, until } from '../../../tests/kit/start';
import { AppVars } from '../../framework/util/AppVars';
import { liveViewNamed } from '../../framework/view/View';
import type { DramaFightView } from '../../battle/view/DramaFightView';

afterEach(() => {
  for (const key of Object.keys(AppVars)) delete (AppVars as Record<string, unknown>)[key];
});

const isSeen = (name: string) => !!liveViewNamed(name)?.stage;
const fight = () => liveViewNamed('DramaFightView') as DramaFightView | undefined;

/** A new player at the first picture. */
async function begin() {
  forget();
  const world = await sandbox({ account: 'rookie' });
  await start(world);
  AppVars.skipGuide = 0;
  await until(() => liveViewNamed('CreateRoleStoryView')?.alpha === 1);
  return new Game(world);
}

function toLastPicture(game: Game) {
  for (let picture = 0; picture < 3; picture++) game.tap('rect');
}

async function toBattle(game: Game) {
  toLastPicture(game);
  await until(() => fight()?.battle?.isRunning);
}

test.each<[string, (game: Game) => unknown]>([
  ['at a picture', () => {}],
  ['while the battle is on its way', toLastPicture],
  ['in the battle', toBattle],
  ['in the middle of a sentence', async (game) => {
    await toBattle(game);
    await until(() => isSeen('GuideFightDialogView'));
  }],
])('who leaves the story %s goes on to his role', async (_, watch) => {
  const game = await begin();
  await watch(game);
  game.tap('btnSkip');
  await until(() => isSeen('CreateRoleView') && !isSeen('CreateRoleStoryView'));
  expect(['DramaFightView', 'GuideFightDialogView'].filter(isSeen)).toEqual([]);
});

test('the story leads to a role, and who has one does not see it again', async () => {
  const game = await begin(), { world } = game;
  await until(() => fight()?.battle?.isRunning);
  await until(() => {
    if (isSeen('GuideFightDialogView')) game.tap('area');
    return isSeen('CreateRoleView') && !isSeen('CreateRoleStoryView');
  });
  game.tap('btnCreate');
  await comeIn();
  forget();
  await start(world);
  AppVars.skipGuide = 0;
  await comeIn();
  expect(liveViewNamed('CreateRoleStoryView')).toBeUndefined();
});
