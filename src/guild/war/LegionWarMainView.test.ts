/*
 * Plays the legion war through its windows, from the map to the saved teams, against the world of
 * the sandbox. `enter` makes a player with fourteen heroes, joins a legion and opens the map; the
 * tests then tap by name and read the front window, the tips and the model. Taps and world time
 * are separate: `tap` lets a moment pass, `turnOn` moves the world by hours or days.
 */
import { expect, onTestFinished, test } from 'vitest';
import { give } from '../../../sandbox/bag/bag';
import { Office } from '../../../sandbox/guild/guilds';
import { joinLegion } from '../../../tests/kit/legion';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { orderPhase } from '../../../sandbox/activity/calendar';
import { time } from '../../engine';
import { HOUR } from '../../framework/util/seconds';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { LegionWarModel } from './LegionWarModel';

const SHANGHAI = -480;
/**
 * Each hero has a `HeroNo` of his own, so none is refused as a second one of his kind.
 */
const list = Array.from({ length: 14 }, (_, i) => ({ Id: i + 1, HeroNo: 1001 + i, Grade: 60, Rare: 4 }));

async function enter(office?: number) {
  const game = await play({ role: { numbers: { Grade: 70 } }, heroes: { lastId: 14, list } });
  await joinLegion(game, office);
  await game.open('LegionWarMainView');
  const tap = async (name: string) => {
    game.tap(name);
    // Gives windows and answers time to arrive before the next step looks at them.
    await game.pass(700);
  };
  return { game, tap };
}
/**
 * The heroes of each stronghold, by number. Integer keys come in rising order, so index 1 is
 * stronghold 2.
 */
const pointsOf = () => Object.values(LegionWarModel.ins().pointDict).map((point) => (point!.heroes ?? []).map(({ hero_no }) => hero_no));

test('an officer sets the teams of the strongholds, and waits before he does it again', async () => {
  const { game, tap } = await enter();
  await tap('fort2');
  await tap('btnSet');
  expect([game.front, game.text('fight')]).toEqual(['LegionWarDefendArrayView', '保 存']);
  for (const place of [0, 1]) game.row('listHero', place).tap();
  await tap('fight');
  // `splice` empties the tips, so the check further down sees only those of the second attempt.
  expect([game.front, game.told.splice(0), pointsOf()[1]!.length]).toEqual(['LegionWarMainView', ['保存布阵成功'], 2]);
  await tap('btnSet');
  await tap('fight');
  // A refused save leaves the window open.
  expect([game.front, game.told]).toEqual(['LegionWarDefendArrayView', ['保存调整冷却中，暂时无法调整']]);
});

test('the spirits of each stronghold stay where they were set', async () => {
  const { game, tap } = await enter();
  game.world.world.change(() => [110001, 110002].forEach((no) => give(game.world.player, no, 1)));
  await tap('btnSet');
  // Tabs count from 0, so these are the second and third stronghold, which is where the spirits
  // are expected below.
  for (const team of [1, 2]) {
    game.row('tabTeam', team).tap();
    await tap('leftSpirt');
    for (const list of [1, 2]) {
      game.row('list', 0).tap();
      await game.pass(700 * list);
    }
    await tap('btnUp');
    Vclose('SpiritAdPresetView');
  }
  // Read from the open window, before anything is saved: a spirit must land in the team whose tab
  // was chosen and in no other.
  const { _queueDisplay: lineups } = Vmgr.getView('LegionWarDefendArrayView')!;
  expect(lineups.map(({ oelflist = [] }) => oelflist.length)).toEqual([0, 1, 1, 0, 0]);
});

test('once somebody has fought for a stronghold its team stays', async () => {
  const { game, tap } = await enter(), { world } = game.world;
  orderPhase(world, 'legionwar', 'fight');
  world.turnOn(86_400);
  await game.open('LegionWarMainView');
  // Kept from before the attempt, to compare with what the model holds after saving.
  const [first] = pointsOf();
  await tap('fort1');
  await tap('btnSet');
  game.row('listHero', 0).tap();
  expect(game.told.at(-1)).toBe('该据点已经交战，无法调整');
  // The second stronghold has not been fought for, so its team can still change in the same
  // window.
  game.row('tabTeam', 1).tap();
  await game.settle();
  game.row('listHero', 0).tap();
  await tap('fight');
  // Saving goes through with one hero in stronghold 2, while the first keeps the team it had.
  expect([game.front, pointsOf()[0], pointsOf()[1]!.length]).toEqual(['LegionWarMainView', first, 1]);
});

test('who leaves the map open sees the night bring a truce, and the next day of the war', async () => {
  const { game } = await enter(), { world } = game.world, seen: string[] = [];
  time.setZone(SHANGHAI);
  // Registered at once, so that the zone is taken back even if the test fails.
  onTestFinished(() => time.setZone(null));
  orderPhase(world, 'legionwar', 'fight');
  await game.open('LegionWarMainView');
  seen.push(game.text('head'));
  for (const hours of [12, 5]) {
    // Stops 30 seconds short of the hour and lets these pass with the map open, so the change has
    // to come from the window itself and not from opening it.
    world.turnOn(hours * HOUR - 30);
    await game.pass(30_000);
    seen.push(game.text('head'));
  }
  // First day and its countdown, then the truce on day 2, then the countdown of day 2 after the
  // truce.
  expect(seen).toEqual([/第1天.*后结束/, /第2天.*休整时段/, /第2天.*后结束/].map((words) => expect.stringMatching(words)));
});

test('a member only looks', async () => {
  const { game, tap } = await enter(Office.MEMBER);
  // Index 5 is the last of the six places, that of the assist. Even there a member gets no add
  // icon.
  expect(game.row('listTeam', 5).shows('imgAdd')).toBe(false);
  await tap('btnSet');
  // The button can be tapped, but it raises the tip and the map stays in front.
  expect([game.front, game.told]).toEqual(['LegionWarMainView', ['军团长、副军团长才能进行操作']]);
});

test('everything on the map leads back', async () => {
  const { game } = await enter();
  // Only these two names are required; other things that lead back may be in the list as well.
  expect(await tapAll(game, 'LegionWarMainView')).toEqual(expect.arrayContaining(['fort5', 'btnSet']));
});
