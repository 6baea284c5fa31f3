/*
 * Plays the line-up screens of several battle modes and checks what each mode changes: who may be
 * chosen, how one tap fills the places, when a battle is refused, and what is asked for when it is
 * not. The tests of screens start a game with `play`, then open or tap, and compare the line-up
 * with the toasts in `game.told`. Those of the camp go through `openCamp`, which puts pretended
 * features in place that `afterEach` takes away again.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { monsters } from '../../../sandbox/battle/foes';
import { openOne } from '../../../sandbox/battle/modes';
import { wound } from '../../../sandbox/battle/wounds';
import { guestOf } from '../../../sandbox/people/guest';
import { personOf } from '../../../sandbox/people/people';
import { type Game, play } from '../../../tests/kit/play';
import { Lang } from '../../framework/config/Lang';
import { pretend } from '../../framework/event/features';
import { Vmgr } from '../../framework/view/ViewMgr';
import { AssistFightModel } from '../AssistFightModel';
import { SkyCrackModel } from '../../pve/skycrack/SkyCrackModel';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import type { ArrayDisplay } from './ArrayDisplay';
import type { ArrayView } from './ArrayView';

const ADVENTURE = 10;
const TEAM_ARENA = 32;
const CAMP = 41;
const WATER = 1;

/** Water: 1002 1008 1014 1017 1023; the others are of fire, wind and light. */
const company = (...nos: number[]) => ({
  heroes: { lastId: nos.length, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 60 - i, Rare: 4, LockType: 2 })) },
});

/**
 * Takes the place of the camp's request for a battle, so a test can see its arguments, or that it
 * was not called.
 */
const asked = vi.fn();

// Without this the pretended camp and the recorded calls of one test would reach the next.
afterEach(() => {
  for (const name of ['EndLessCampModel', 'EndLessCampCtrl']) pretend(name, null);
  asked.mockClear();
});

/** The display of a wave, with what is special in it. */
async function openCamp(game: Game, special: Partial<ArrayDisplay>, auto = false) {
  // Of the buffs [201, 102] below, this `judgeBuff` yields 102, which the test of the request
  // expects as the first argument.
  pretend('EndLessCampModel', { allInfo: { camp: WATER }, autoSatus: auto, assist_id: 77, judgeBuff: (all: number[]) => Math.min(...all) });
  pretend('EndLessCampCtrl', { requestEndlessFight: asked });
  // `special` is spread last, so a test can replace any of these defaults, such as the empty
  // `owarlist`.
  const display = { battle_type: CAMP, owarlist: [], level: 4, buffs: [201, 102], own_queens: { id: 5 }, ...special };
  return game.open('ArrayEndlessCampView', display, true);
}

const nosOf = ({ _curArray }: ArrayView) => Object.fromEntries(_curArray.map(({ pos, no }) => [pos, no]));

test('who has fallen on the way cannot be chosen, and all others show what is left of them', async () => {
  const game = await play(company(1001, 1002, 1003)), { player, world } = game.world;
  world.change(() => {
    wound(player, 'adventure', 1, { hp: 0, rage: 0 });
    wound(player, 'adventure', 2, { hp: 5000, rage: 300 });
  });
  FightCtrl.ins().openFight(ADVENTURE, 1, 600, 1096);
  await game.settle();
  // A row is looked up by hero id at each call, because its index need not follow the ids.
  const view = Vmgr.getView('AdventureArrayView')!, rowOf = (id: number) => game.row('listHero', view._heroList.findIndex(({ Id }) => Id === id));
  rowOf(1).tap();
  expect([game.told, view._curArray.some(({ id }) => id === 1)]).toEqual([[Lang.ARRAY_HERO_FALLEN], false]);
  const share = (id: number) => {
    const { barHp } = view.ui.listHero.rowAt(view._heroList.findIndex(({ Id }) => Id === id))!.ui;
    // A hidden bar gives false and not a number, so the comparison below also fails when a bar is
    // missing. Hero 3 has no wound and must show 100.
    return barHp.visible && Math.round((100 * barHp.value) / barHp.max);
  };
  expect([1, 2, 3].map(share)).toEqual([0, 50, 100]);
});

// The three of water come last in the company and so have the lowest grades, 55 to 53. Still all
// three must stand, as the limit is 3; two others fill up to five, and the assist comes from the
// three who remain.
test('one tap fills the line-up of a camp by its rule, with the weakest as the assist', async () => {
  const game = await play(company(1001, 1003, 1004, 1005, 1006, 1002, 1008, 1014));
  Object.defineProperty(AssistFightModel.ins(), 'isUnlocked', { value: true, configurable: true });
  const view = await openCamp(game, {});
  // Tapped while nobody stands in the line-up, which brings the one toast expected below.
  game.tap('fight');
  game.tap('btnOnUp');
  const { cnt, LimitCount } = view.getCampLimit(), scoreOf = (id: number) => view.displayHero[id]!.Score;
  const fighters = view._curArray.map(({ id }) => scoreOf(id));
  expect([cnt, LimitCount, fighters.length]).toEqual([3, 3, 5]);
  expect(scoreOf(view.getAssistId()!)).toBeLessThan(Math.min(...fighters));
  expect(game.told).toEqual([Lang.ARRAY_NO_EMPTY]);
  // Right after a filling the button cannot be tapped. Once 1200 ms have passed it works again and
  // fills the place that was freed.
  expect(() => game.tap('btnOnUp')).toThrow();
  view.removeById(view._curArray[0]!.id);
  await game.pass(1200);
  game.tap('btnOnUp');
  expect(view._curArray.length).toBe(5);
});

// Only 1002 is of water, where the camp wants three. The tip is expected twice for the two taps,
// and the empty list of calls shows that no battle was asked for.
test('too few heroes of the camp: the others fill the places, and the battle is refused', async () => {
  const game = await play(company(1001, 1003, 1004, 1005, 1002)), view = await openCamp(game, {}, true);
  game.tap('btnOnUp');
  await game.pass(1300);
  game.tap('fight');
  expect([Object.values(nosOf(view)).sort(), game.told, asked.mock.calls]).toEqual([
    [1001, 1002, 1003, 1004, 1005], [Lang.CAMPENDLESS_ARRAY_TIPS1, Lang.CAMPENDLESS_ARRAY_TIPS1], [],
  ]);
});

test('where no enemy stands, none gets a place for an assist when the player does', async () => {
  const game = await play(company(1008, 1002));
  await openCamp(game, {});
  // Unlocked only after the screen has opened, so this also checks that an open screen takes up
  // the change.
  AssistFightModel.ins().setUnlocked(true);
  expect([game.shows('leftAssist'), game.shows('rightAssist')]).toEqual([true, false]);
});

test('without a question the battle is asked for at once, with the buff of the player and the assist of the run', async () => {
  const game = await play(company(1008, 1002, 1014)), owarlist = [{ hero_id: 3, pos: 4 }, { hero_id: 1, pos: 2 }, { hero_id: 2, pos: 1 }];
  await openCamp(game, { owarlist }, true);
  game.tap('fight');
  await game.settle();
  // The line-up came in with the places 4, 2, 1 and goes out sorted by place. The other arguments
  // are the smaller buff, the id from `own_queens` and the `assist_id` of the model.
  const sorted = [{ hero_id: 2, pos: 1 }, { hero_id: 1, pos: 2 }, { hero_id: 3, pos: 4 }];
  expect([asked.mock.calls, Vmgr.getView('ArrayEndlessCampView')]).toEqual([[[102, sorted, 5, 77]], undefined]);
});

test("a friend's hero stands in the line-up and counts, and the player is told that he comes once a day", async () => {
  // Fifty guests are made so that one of water can be found among them; the `!` below relies on
  // it.
  const game = await play(company(1002, 1008)), guests = Array.from({ length: 50 }, (_, i) => guestOf(personOf(10_000_000 + i)));
  const guest = guests.find(({ Camp }) => Camp === WATER)!;
  const view = await openCamp(game, { role_mercenary: [guest as never], owarlist: [{ hero_id: 1, pos: 1 }] });
  game.row('listHero', view._heroList.findIndex(({ Id }) => Id === guest.Id)).tap();
  // Hero 1, who is 1002, and the guest are both of water, hence the count of 2.
  expect([view.getCampLimit().cnt, game.told]).toEqual([2, [Lang.CAMPENDLESS_ARRAY_TIPS3]]);
});

test('a refused line-up for the team arena gives way to the former one', async () => {
  const game = await play(company(1001, 1002, 1003)), model = FightModel.ins(), former = [{ hero_id: 3, pos: 1 }];
  // Gives the stored line-up twice, right after the tap and once all has settled, to tell the
  // early change from what remains of it.
  const save = async (owarlist: { hero_id: number; pos: number }[]) => {
    await game.open('ArrayTeamView', { battle_type: TEAM_ARENA, owarlist, otrees_grade: 30 }, true);
    game.tap('fight');
    const atOnce = model.getArrayData(TEAM_ARENA).owarlist;
    await game.settle();
    return [atOnce, model.getArrayData(TEAM_ARENA).owarlist, model.getArrayData(TEAM_ARENA).otrees_grade];
  };
  expect(await save(former)).toEqual([former, former, 30]);
  // From here message 204 is refused: `other` is stored at once, then `former` comes back, and one
  // toast tells of it.
  game.world.player.visit!.troubles.set(204, 'no');
  const other = [{ hero_id: 1, pos: 1 }];
  expect(await save(other)).toEqual([other, former, 30]);
  expect(game.told.length).toBe(1);
});

// In the second case 1001 + 10 = 1011, raised by 10 and by 5 percent, is about 1167.7. One
// rounding at the end would give 1168; 1169 comes only if the step between is rounded up as well.
test.each([
  ['counts his own power without a display of the tower', undefined, 0, 1001],
  ['counts more for each hero, and both sums are rounded up', { tree_score: 10, box_score_rate: 1000 }, 500, 1169],
])('the stellar tower %s', (_, sky_display, extra_scorerate, power) => {
  const hero = Object.assign(new HeroItemInfo(1001), { Score: 1001, SkyExclusiveGrade: -1 });
  expect(SkyCrackModel.ins().getArrayScore({ sky_display, extra_scorerate }, [{ bagHero: hero }])).toBe(power);
});

test('a battle of the trial is opened by its line-up', async () => {
  const game = await play(), { player, world } = game.world;
  // Nothing is tapped here: the pushed message alone has to bring the line-up to the front.
  world.change(() => player.push(1179, openOne(player, 23, monsters(1))));
  await game.settle();
  expect([game.front, game.text('fight')]).toEqual(['ArrayEndlessTrailView', Lang.CONTINUE]);
});
