/*
 * Opens the floating result panels with made-up results and reads what the player would see. The
 * tables run one test body over many panels or fight types, so a new case is a new row. Later
 * tests look at the ways to become stronger, at a panel that is opened twice, and at ranking rows
 * drawn without any window around them. Texts are compared word for word with the game's own
 * language.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { List, stage } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { FightModel, type FightResult } from '../flow/FightModel';
import { ArenaFightAwatarRenderer2 } from '../../pvp/match/fight/ArenaFightAwatarRenderer2';
import { CadvArenaFightAwatarRenderer } from '../../pvp/adventure/fight/CadvArenaFightAwatarRenderer';

const money = { tagtype: 'cash', count: 5 };
const taken = '首领星数奖励已领取', again = '重复挑战关卡不再获得奖励';
/**
 * Going from layer 1, area 2 to layer 2, area 1: the text expected below names the starting place.
 */
const place = { battle_state: 1, s_tier_cnt: 1, s_area_no: 2, e_tier_cnt: 2, e_area_no: 1 };

// The notice about missing rewards needs both a victory and an empty list: a lost battle with no
// rewards stays silent. For the ore panel it is battle_state that decides, 1 telling the place and
// 2 not.
test.each<[string, number, FightResult, string, boolean]>([
  ['SkyCrackFightFloatPanel', 72, { result: 1, rinfo: [] }, taken, true],
  ['SkyCrackFightFloatPanel', 72, { result: 1, rinfo: [money] }, taken, false],
  ['SkyCrackFightFloatPanel', 72, { result: 0, rinfo: [] }, taken, false],
  ['PlotResultFloatPanel', 71, { result: 1, rinfo: [] }, again, true],
  ['PlotResultFloatPanel', 71, { result: 1, rinfo: [money] }, again, false],
  ['OreResultFloatPanel', 55, { result: 1, rinfo: [money], ...place }, '洞天境1层2区', true],
  ['OreResultFloatPanel', 55, { result: 1, rinfo: [money], ...place, battle_state: 2 }, '洞天境1层2区', false],
])('%s of %i after %o: "%s" is told: %s', async (name, type, resultData, words, isTold) => {
  const game = await play();
  await game.open(name as 'OreResultFloatPanel', { type, resultData });
  expect(game.text().includes(words)).toBe(isTold);
});

// The panel is opened without a battle behind it, so the way back must follow from the fight type
// alone.
test.each([[5, 'MazeLevelView'], [19, 'RealmView'], [21, 'TowerViewYL'], [53, 'RelicGuardView'], [138, 'RelicMainView']])(
  'who has won a battle of %i behind other screens finds back to %s', async (type, window) => {
    // ExpMax is 0 at the highest level; a bar that printed it as it is would show '/0'.
    const campaign = { won: 45, last: 0, taken: [] }, role = { numbers: { Grade: 120, Exp: 540, ExpMax: 0 } };
    const game = await play({ campaign, role });
    await game.open('ResultFloatPanel', { type, resultData: { result: 1, rinfo: [money] } });
    // Nothing is above the highest level.
    expect(game.text()).not.toContain('/0');
    game.tap('strengBtn');
    await game.settle();
    expect([game.front, game.told]).toEqual([window, []]);
  },
);

test('who has lost sees all ways to become stronger at once', async () => {
  const game = await play(), ways = Object.values(Conf.BattleJumpWay);
  // With every way in the table returned, the row is as crowded as it can get.
  vi.spyOn(FightModel.ins(), 'getBattleJump').mockReturnValue(ways);
  const { ui: { scroller, listAward } } = await game.open('ResultFloatPanel', { type: 17, resultData: { result: 0 } });
  // The ways lie side by side, so the right edge of the last one tells whether they all fit into
  // the scroller.
  const { x, width } = listAward.rowAt(ways.length - 1)!;
  expect([x + width <= scroller.width, scroller.width <= stage.width]).toEqual([true, true]);
});

test('a panel that shows the next battle forgets what it said of the last one', async () => {
  const game = await play();
  await game.open('SkyCrackFightFloatPanel', { type: 72, resultData: { result: 1, rinfo: [] } });
  // The window is still open here, so the second result reaches a panel that already shows the
  // notice.
  await game.open('SkyCrackFightFloatPanel', { type: 72, resultData: { result: 1, rinfo: [money] } });
  expect(game.text().includes(taken)).toBe(false);
  Vclose('SkyCrackFightFloatPanel');
  expect(Vmgr.getView('SkyCrackFightFloatPanel')).toBeUndefined();
});

test('who has climbed is green, and who has not moved is told so', async () => {
  const game = await play(), list = stage.add(new List<any>()), person = { photo: 1001, name: '甲', score: 9999 };
  // A hidden group gives false in place of its text, so one comparison covers both what is seen
  // and what it says.
  const shown = (i: number) => {
    const { gpGreen, gpRed, lblGreen, lblRed, lblIntegral, lblScore } = (list.rowAt(i) as CadvArenaFightAwatarRenderer).ui;
    return [gpGreen.visible && lblGreen.text, gpRed.visible && lblRed.text, lblIntegral.text, lblScore.text];
  };
  list.rowClass = CadvArenaFightAwatarRenderer;
  // Pairs of change and present rank. A change of -3 means three places up and shows as a green
  // +3, since a smaller rank is better; 2 shows as a red -2, and 0 adds the words for unchanged.
  const ranks = [[-3, 12], [2, 9], [0, 7]];
  list.rows.replaceAll(ranks.map(([self_sum_rank, self_rank]) => ({ ...person, self_sum_rank, self_rank, rankShow: true })));
  await game.settle();
  expect([0, 1, 2].map(shown)).toEqual([
    ['+3', false, '排名：12', '战力:9999'], [false, '-2', '排名：9', '战力:9999'], [false, false, '排名：7(未改变)', '战力:9999'],
  ]);
  // The same list now makes rows of another class, whose parts have the names that shown reads.
  list.rowClass = ArenaFightAwatarRenderer2;
  // Measured from 20 points before: 30 gives +10 in green, and 5 gives -15 in red.
  list.rows.replaceAll([30, 5].map((now_integral) => ({ ...person, isWin: now_integral > 20, now_integral, last_integral: 20 })));
  await game.settle();
  expect([0, 1].map(shown)).toEqual([['+10', false, '30', '战力:9999'], [false, '-15', '5', '战力:9999']]);
  // The list was put on the stage by hand, so no window takes it away at the end.
  list.removeSelf();
});
