/*
 * Plays the rune spirit mode from its main view through battles, prizes and the end of a season,
 * against a simulated game whose server state the tests read and change directly. Each test but
 * the last starts with begin, which sets up a player in difficulty 2 with a chosen number of
 * passes won. The tests then tap, let time pass, and compare the front window, the messages told
 * and the requests sent. A change made straight in the state reaches the client only when a view
 * asks again, so ask and settle come between such a change and the next tap.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { nextWeek } from '../../../sandbox/pve/days';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import type { State } from '../../../sandbox/slice';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RuneSpiritCtrl } from './RuneSpiritCtrl';
import { RuneSpiritModel } from './RuneSpiritModel';
import type { RuneSpiritArrayView } from './RuneSpiritArrayView';

/** Three of the wind among them and three mages, but only one of the dark. */
const nos = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 1014, 1015];
/**
 * Ids run from 1 in the order of nos, so HeroNo 1001 has Id 1 and HeroNo 1015 has Id 12, which
 * lastId must match. Line-ups below name heroes by these Ids.
 */
const heroes = { lastId: 12, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 300, Rare: 10, LockType: 2, ShowItemRed: 1 })) };
const [TWO_OF_WIND, TWO_OF_DARK, TWO_MAGES] = [3, 5, 8];
/**
 * Ids, not hero numbers: they stand for 1001 and 1005, and a line-up of just these two keeps
 * TWO_OF_WIND.
 */
const WIND = [1, 5];
const team = (...ids: number[]) => ({ owarlist: ids.map((hero_id, i) => ({ hero_id, pos: i + 1 })), assist_id: 0 });

/**
 * won counts passes over the whole difficulty, not per chapter: 4 leaves the last pass of chapter
 * one, 7 is already inside chapter two. All three chapters get the same rule, each in an object of
 * its own, so a test can change one alone. more is spread last and so overrides the defaults, such
 * as isSkip.
 */
async function begin(won: number, rule = TWO_OF_WIND, more: Partial<State['runeSpirit']> = {}, sent = {}): Promise<Game> {
  const rules = [1, 2, 3].map(() => ({ no: rule, drawn: 0 }));
  const game = await play({
    heroes, role: { numbers: { Grade: 999, RealYuanBao: 60 } }, battles: { won: {}, sent },
    runeSpirit: {
      until: 0, diff: 2, firsts: { 1: 18 }, runs: { 2: { won, rules } }, gifts: [], day: 0, unlocked: [], taken: [], isSkip: false, ...more,
    },
  });
  await game.open('RuneSpiritMainView');
  return game;
}

/**
 * chapter is a row index from 0, so the default enters the chapter that requests call chap_no 1.
 */
async function enter(game: Game, chapter = 0) {
  game.row('list', chapter).tap('grpBack');
  await game.pass(1000);
  expect(game.front).toBe('RuneSpiritLevelView');
}

test('only a line-up that keeps the rule can start; one key finds it, and the next pass follows in the same window', async () => {
  // Heroes 2 and 3 are saved as the line-up, and they break the rule, so the first tap on fight
  // has to be refused.
  const game = await begin(0, TWO_OF_WIND, {}, { 149: team(2, 3) });
  await enter(game);
  game.tap('btnFight');
  await game.pass(2000);
  const view = Vmgr.getView('RuneSpiritArrayView') as RuneSpiritArrayView;
  game.tap('fight');
  // splice(0) empties the list of messages while reading it, so the later check for [] sees only
  // what was told after this point.
  expect([game.told.splice(0), game.shows('grpTeams')]).toEqual([['不满足封魔法则，无法开启战斗'], false]);
  const { colour } = view['labRule']!;
  game.tap('btnOnUp');
  await game.pass(1500);
  expect([view._curArray.length, view['labRule']!.colour === colour, game.told]).toEqual([5, false, []]);
  game.tap('fight');
  await game.pass(3000);
  const fight = Vmgr.getView('RuneSpiritFightView')!, { runs } = game.world.state.runeSpirit;
  // The win is in the state before the battle has been played to its end: onFightFinish below only
  // ends the showing of it.
  expect([game.front, runs[2]!.won]).toEqual(['RuneSpiritFightView', 1]);
  fight.onFightFinish(1);
  await game.pass(4000);
  expect(game.front).toBe('RuneSpiritFightResult');
  Vmgr.getView('RuneSpiritFightResult')!['onFightContinue']();
  await game.pass(3000);
  // Compares the view object itself, so closing the window and opening a new one would fail here.
  // The count goes from 1 to 2 because goOn asks for pass + 1.
  expect([game.front, Vmgr.getView('RuneSpiritFightView') === fight, runs[2]!.won]).toEqual(['RuneSpiritFightView', true, 2]);
  fight.onFightFinish(1);
  await game.pass(4000);
  await leave(game);
  await game.pass(2000);
  expect([game.front, game.text('labPass')]).toEqual(['RuneSpiritLevelView', '玄字圣柱']);
});

test('a skipped battle takes the saved line-up, or asks for another one; who has left meanwhile fights nobody', async () => {
  const game = await begin(0, TWO_OF_WIND, { isSkip: true }, { 149: team(...WIND) }), { runs } = game.world.state.runeSpirit;
  await enter(game);
  game.tap('btnFight');
  await until(() => game.front === 'RewardView');
  await game.pass(3000);
  // The saved line-up keeps the rule, so the request leaves owarlist1 empty; a list is sent only
  // when other heroes had to be found, as at the end of this test.
  expect([runs[2]!.won, game.front, game.sent(2680)]).toMatchObject([1, 'RewardView', [{ diff_no: 2, chap_no: 1, pass_no: 1, owarlist1: [] }]]);
  await leave(game);
  expect([game.front, game.text('labPass')]).toEqual(['RuneSpiritLevelView', '地字圣柱']);
  // Only one hero of the dark is owned, so neither the saved line-up nor any other can keep this
  // rule.
  runs[2]!.rules[0]!.no = TWO_OF_DARK;
  Vmgr.getView('RuneSpiritLevelView')!.ask();
  await game.settle();
  game.tap('btnFight');
  // Closed before the saved line-ups have arrived: onGetFormation then finds no view of this pass
  // and starts nothing, so the count stays at 1.
  Vmgr.getView('RuneSpiritLevelView')!.closeSelf();
  await game.pass(1000);
  expect([game.front, runs[2]!.won]).toEqual(['RuneSpiritMainView', 1]);
  await enter(game);
  // Agrees to have other heroes chosen when the saved ones break the rule; the second button of
  // the window is the one that agrees.
  const withOthers = async () => {
    game.tap('btnFight');
    await game.settle();
    expect(game.front).toBe('ConfirmWin');
    Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
    await game.pass(3000);
  };
  await withOthers();
  // Still one request in all: the search for heroes failed on the client, and nothing was sent.
  expect([game.told, game.sent(2680).length]).toEqual([['封魔法则需求英雄不足，无法开始战斗'], 1]);
  // The saved pair fails this rule too, but three mages are owned, so this time a full team of
  // five is found and sent.
  runs[2]!.rules[0]!.no = TWO_MAGES;
  Vmgr.getView('RuneSpiritLevelView')!.ask();
  await game.settle();
  await withOthers();
  expect([runs[2]!.won, game.sent(2680)[1].owarlist1.length]).toEqual([2, 5]);
});

test('another rule is free once, then costs more each time, and there is an end to it', async () => {
  // rule is the object in the server state, not a copy, so drawn can be read again after each tap.
  const game = await begin(0), { role, runeSpirit: { runs } } = game.world.state, [rule] = runs[2]!.rules;
  await enter(game);
  // A second tap spends nothing unasked.
  game.tap('btnRefresh');
  game.tap('btnRefresh');
  await game.settle();
  expect([rule!.drawn, role.numbers['RealYuanBao']]).toEqual([1, 60]);
  const yes = async () => {
    game.tap('btnRefresh');
    await game.settle();
    Vmgr.getView('ConfirmBuyUseMonWin1')!.btns[1]!.raise('tap');
    await game.settle();
  };
  await yes();
  // The second draw costs 50: 60 diamonds become 10. The next one cannot be paid, so drawn stays
  // at 2 below.
  expect([rule!.drawn, role.numbers['RealYuanBao'], game.told]).toEqual([2, 10, []]);
  await yes();
  expect([rule!.drawn, game.told]).toEqual([2, ['钻石不足，无法重置']]);
  // Set by hand, since the diamonds do not reach for a third draw; at 3 the button is disabled.
  rule!.drawn = 3;
  Vmgr.getView('RuneSpiritLevelView')!.ask();
  await game.settle();
  expect(game.part('btnRefresh').enabled).toBe(false);
});

test('two teams keep the rule together; a chapter that is done opens the next one, and its box once', async () => {
  // Four passes are won, so the fifth is next. It needs two teams and ends the chapter.
  const game = await begin(4), { runeSpirit } = game.world.state;
  await enter(game);
  game.tap('btnFight');
  await game.pass(2000);
  game.tap('btnOnUp');
  await game.pass(1500);
  const view = Vmgr.getView('RuneSpiritArrayView')!;
  expect([view._queueTeamA.map(({ length }) => length), game.shows('grpTeams'), game.told]).toEqual([[5, 5], true, []]);
  game.tap('fight');
  await game.pass(3000);
  // A pass for two teams is sent as battle type 150, where the single line-up was saved under 149.
  // Both battles together count as one win, from 4 to 5.
  expect([game.sent(204).map(({ battle_type }) => battle_type), runeSpirit.runs[2]!.won]).toEqual([[150], 5]);
  // One round for each team's battle; the result comes only after both.
  for (let round = 0; round < 2; round++) {
    const fight = Vmgr.getView('RuneSpiritFightView')!;
    if (fight.isRecordDoneWhenSkip()) fight.onFightFinish(1);
    await game.pass(3000);
  }
  expect(game.front).toBe('RuneSpiritFightResult');
  await leave(game);
  await game.pass(2000);
  expect([game.front, game.part('labChapter').text]).toEqual(['RuneSpiritNewOpen', 'd2z']);
  Vmgr.getView('RuneSpiritNewOpen')!.closeSelf();
  Vmgr.getView('RuneSpiritLevelView')!.closeSelf();
  await game.pass(1000);
  expect(game.row('list', 1).text()).toContain('进行中');
  game.row('list', 0).tap('grpBox');
  await game.settle();
  // Gifts are kept as difficulty_chapter, so 2_1 is the box of chapter one in difficulty 2.
  expect([game.front, runeSpirit.gifts]).toEqual(['RewardView', ['2_1']]);
});

test('daily rewards open for diamonds, one difficulty a day, and are taken once', async () => {
  // Three passes won give three daily rewards, still locked, so there is no button yet to take
  // them all.
  const game = await begin(3);
  game.tap('btnDaily');
  await game.settle();
  expect(game.shows('btnAll')).toBe(false);
  game.row('list', 0).tap('btnGet');
  await game.settle();
  Vmgr.getView('ConfirmBuyUseMonWin')!.btns[1]!.raise('tap');
  await game.settle();
  game.tap('btnAll');
  await game.settle();
  const { runeSpirit, role } = game.world.state;
  // Unlocking costs 50 of the 60 diamonds. Taken rewards are kept as difficulty_chapter_pass.
  expect([game.front, runeSpirit.taken, role.numbers['RealYuanBao']]).toEqual(['RewardView', ['2_1_1', '2_1_2', '2_1_3'], 10]);
  await leave(game);
  game.tap('btnAll');
  await game.settle();
  // The second tap sends an empty list, and the state still holds three.
  expect([game.sent(2672).at(-1), runeSpirit.taken.length, game.told]).toEqual([{ plist: [], isLast: 0 }, 3, []]);
});

test('the box for skipped battles says what the server knows, also after a refusal', async () => {
  const game = await begin(0), { runeSpirit } = game.world.state, isOn = () => [game.part('cbxSkip').selected, runeSpirit.isSkip];
  await enter(game);
  // The refusal holds for one request: the second tap goes through without its being cleared.
  game.world.player.visit!.troubles.set(2681, 'no');
  game.tap('cbxSkip');
  await game.settle();
  expect(isOn()).toEqual([false, false]);
  game.tap('cbxSkip');
  await game.settle();
  expect(isOn()).toEqual([true, true]);
});

test('what arrives late of a chapter that was left does not take the place of another one', async () => {
  const game = await begin(7);
  await enter(game);
  expect(game.shows('btnFight')).toBe(false);
  game.world.player.visit!.troubles.set(2685, 2000);
  Vmgr.getView('RuneSpiritLevelView')!.ask();
  // cinfo is sorted by chapter number, so index 1 is chapter two. It is still running and shows
  // btnFight, while chapter one, with all its passes won, hides it; that is how the two are told
  // apart.
  await game.open('RuneSpiritLevelView', 2, RuneSpiritModel.ins().mainInfo!.cinfo![1]!);
  expect([game.sent(2685).map(({ chap_no }) => chap_no), game.shows('btnFight')]).toEqual([[1, 1, 2], true]);
});

test('with the season its chapters end, also for who looks at one', async () => {
  const game = await begin(3), { world } = game.world;
  await enter(game);
  world.turnOn(nextWeek(world) - world.now);
  await game.pass(1000);
  expect([game.front, game.shows('btnBegin'), game.row('list', 0).text()]).toEqual(['RuneSpiritMainView', true, expect.stringContaining('尚未开启')]);
});

test('whatever a player taps here leads back', async () => {
  const game = await begin(3);
  expect(await tapAll(game, 'RuneSpiritMainView')).toEqual(expect.arrayContaining(['btnDaily', 'grpBack', 'grpBox']));
});

test('what was earned and not taken comes when the day or the season ends, once', async () => {
  // The clock is moved in seconds.
  const game = await begin(6), { state, world } = game.world, fronts: string[] = [], DAY = 86_400;
  state.runeSpirit.unlocked.push(2);
  for (const days of [1, 7, 7]) {
    world.turnOn(days * DAY);
    await game.settle();
    fronts.push(game.front);
    // The reward window is closed before the next step, or the following round would find the old
    // one in front and pass wrongly.
    if (game.front === 'RewardView') await leave(game);
  }
  // The first step ends a day and the second a season, each with something to bring; by the third
  // nothing is left.
  expect(fronts).toEqual(['RewardView', 'RewardView', 'RuneSpiritMainView']);
});

test('the city asks how far the player is only once he can play', async () => {
  const asks = async (Grade: number) => {
    const game = await play({ role: { numbers: { Grade } } });
    RuneSpiritCtrl.ins().sendGuideSkipNeedData();
    await game.settle();
    return game.sent(2674).length;
  };
  expect([await asks(1), await asks(999)]).toEqual([0, 1]);
});
