/*
 * Plays the fate temples through a whole game with a sandbox server, and checks two things in the
 * data tables. The tests start from a prepared player state, act through taps and messages, let
 * game time pass, then compare the window in front with the state that the sandbox keeps.
 * `inTemple` opens the view at temple 101, which most of them build on. Passed levels have keys
 * made of temple and level: 10101 is level 1 of temple 101.
 */
import { expect, test } from 'vitest';
import type { FateTempleBattleCnf } from '../../../build/types/tables';
import { addUp, drawReward } from '../../../sandbox/bag/rewards';
import { tables } from '../../../sandbox/data';
import { setRedTip } from '../../../sandbox/main/redTips';
import { gameDay, nextWeek } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { NOON, until } from '../../../tests/kit/start';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { BagModel } from '../../bag/BagModel';
import type { List } from '../../engine';
import { DAY } from '../../framework/util/seconds';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { FateTempleCtrl } from './FateTempleCtrl';
import { FateTempleModel, type Temple } from './FateTempleModel';

const heroes = { list: [1, 2, 3, 4, 5].map((Id) => ({ Id, HeroNo: 1000 + Id, Grade: 150, Rare: 10 })), lastId: 5 };
const strong = { heroes, campaign: { won: 45, last: 0, taken: [] }, role: { numbers: { Grade: 60 } } };
/**
 * A level as the state keeps it once won. Rating 1 is the one that lets a level be swept, and
 * comes with the shorter time.
 */
const won = (rating: number) => ({ rating, seconds: rating === 1 ? 9 : 21, at: 1_700_000_000 });

const TICKET = 202200;
/** The red point for free challenges. */
const CHANCES = 22301;

/**
 * `state` is laid over `strong` key by key, so a test that gives its own `bag` or `fatetemple`
 * keeps the heroes and the grade.
 */
async function inTemple(state: object = {}): Promise<Game> {
  const game = await play({ ...strong, ...state });
  await game.open('FateTempleleView', 101);
  return game;
}

/**
 * Looks the view up at each call, so it must be open by then.
 */
const levels = () => Vmgr.getView('FateTempleleView')!.ui.list;
const rowText = (game: Game, index: number) => game.row('list', index).text();

test('a fast win opens the next level and makes the first one ready to be swept', async () => {
  const game = await inTemple(), own = () => game.world.state.fatetemple;
  // Before any win the first row offers a fight, and the second says which rating on the level
  // before unlocks it.
  expect([rowText(game, 0), rowText(game, 1)]).toEqual([expect.stringContaining('挑 战'), expect.stringContaining('简单获得A评分解锁')]);
  levels().rowAt(0)!.part('btnFight').raise('tap');
  await game.pass(1000);
  game.tap('fight');
  await game.pass(3000);
  await game.fight();
  await game.pass(3000);
  // The win is kept with rating 1, and no box is left over, since they were opened right after the
  // battle.
  expect([game.front, own().best[10101]!.rating, own().boxes]).toEqual(['FateTempleFightResulView', 1, []]);
  await leave(game);
  await game.pass(1000);
  expect([rowText(game, 0), rowText(game, 1)]).toEqual([expect.stringContaining('扫 荡'), expect.stringContaining('挑 战')]);

  // Counted after the fight, so that the 6 below come from the sweep alone.
  const before = BagModel.ins().getGoodsNumByNo(10004);
  levels().rowAt(0)!.part('btnSweep').raise('tap');
  await game.settle();
  // `used` is 2 because the fight and the sweep each took one free challenge.
  expect([game.front, own().used, own().boxes, BagModel.ins().getGoodsNumByNo(10004) - before]).toEqual(['FateTempleGradeRewardView', 2, [], 6]);
  expect(game.text()).toContain('灵气露');
});

test('without free challenges a ticket is asked for, once a day if ticked, and where to get one when none is left', async () => {
  // All 3 free challenges of the day are used, so each sweep has to be paid for with a ticket.
  const today = Math.floor(NOON / 86_400_000), state = { best: { 10101: won(1) }, day: today, used: 3 };
  const game = await inTemple({ fatetemple: state, bag: { items: [{ Id: 1, ItemNo: TICKET, Amount: 2 }], lastId: 1 } });
  const sweep = async () => {
    levels().rowAt(0)!.part('btnSweep').raise('tap');
    await game.settle();
    return [game.front, BagModel.ins().getGoodsNumByNo(TICKET)];
  };
  // Nothing is spent while the question stands: there are still 2 tickets.
  expect(await sweep()).toEqual(['ConfirmCheckWin', 2]);
  const question = Vmgr.getView('ConfirmCheckWin')!;
  // Once ticked, the question does not come again: the first sweep leaves 1 ticket, the next goes
  // through at once and leaves 0, and the third leads to where tickets are found.
  question.ui.ckBox.selected = true;
  question.btns[1]!.raise('tap');
  await game.settle();
  expect([game.front, BagModel.ins().getGoodsNumByNo(TICKET)]).toEqual(['FateTempleGradeRewardView', 1]);
  Vclose('FateTempleGradeRewardView');
  expect(await sweep()).toEqual(['FateTempleGradeRewardView', 0]);
  Vclose('FateTempleGradeRewardView');
  expect(await sweep()).toEqual(['ItemGetWayView', 0]);
});

test('who sweeps away the last free challenge while he fights for it spends no ticket unasked, and reads why he wins nothing', async () => {
  // With 2 used, one free challenge is left, and the fight below sets out on it.
  const state = { best: { 10101: won(1) }, day: gameDay({ now: NOON / 1000 }), used: 2 };
  const game = await inTemple({ fatetemple: state, bag: { items: [{ Id: 1, ItemNo: TICKET, Amount: 2 }], lastId: 1 } });
  levels().rowAt(1)!.part('btnFight').raise('tap');
  await game.pass(1000);
  game.tap('fight');
  await game.pass(3000);
  // Sent while the battle runs, this takes the last free challenge before the win is counted.
  FateTempleCtrl.ins().sendSweepMsg(101, 1);
  await game.fight();
  await game.pass(3000);
  const { best, used } = game.world.state.fatetemple;
  // The win on the second level is not kept, both tickets remain, and the player is told that the
  // free challenges are used up and no box was won.
  expect([game.held(TICKET), used, Object.keys(best), game.told]).toEqual([2, 3, ['10101'], ['今日免费次数已用完，本次没有获得宝箱']]);
});

test('boxes that could not be opened after the battle wait in the temple', async () => {
  const game = await inTemple(), { fatetemple } = game.world.state;
  levels().rowAt(0)!.part('btnFight').raise('tap');
  await game.pass(1000);
  game.tap('fight');
  await game.pass(3000);
  // Set only when the fight has begun, so that the start of it goes through and just the opening
  // afterwards is refused.
  game.world.player.visit!.troubles.set(1115, 'no');
  await game.fight();
  await game.pass(3000);
  await leave(game);
  // Both boxes are still in the state, and the button for them has its red point.
  expect([fatetemple.boxes.length, game.redDot('btnBox')]).toEqual([2, true]);
  game.tap('btnBox');
  // Long enough for the box animation and for each reward to come out, after which `RewardView`
  // opens by itself.
  await game.pass(4000);
  expect([game.front, game.world.state.fatetemple.boxes]).toEqual(['RewardView', []]);
});

test('the rewards for first passes are taken once, and the box of the day shows what was in it also when its window goes', async () => {
  const game = await inTemple({ fatetemple: { best: { 10101: won(1), 10102: won(2) } } }), { tabs, list } = Vmgr.getView('FateTempleleView')!.ui;
  // Chooses a tab, taps a row and returns the window that this brought to the front. `front` is
  // read before `RewardView` is closed, and closing it leaves the way free for the next call.
  const take = async (tab: number, index: number) => {
    tabs.selectedIndex = tab;
    tabs.raise('selected', tab);
    await game.settle();
    list.rowAt(index)!.part('rect').raise('tap');
    await game.settle();
    const { front } = game;
    if (front === 'RewardView') Vclose(front);
    await game.settle();
    return front;
  };
  const { own, first } = game.world.state.fatetemple;
  // A second tap on the same reward opens nothing, nor does one on a row whose goal is not
  // reached; the temple view then stays in front.
  expect([await take(1, 0), await take(1, 0), await take(2, 0), await take(2, 1)]).toEqual(['RewardView', 'FateTempleleView', 'RewardView', 'FateTempleleView']);
  expect([first, own, rowText(game, 1)]).toEqual([[10101], [10101], expect.stringContaining('(未达成)')]);

  game.tap('btnBox');
  // Shorter than the delay before the box animation, so the window closes before anything has come
  // out; the rewards must show all the same.
  await game.pass(100);
  Vclose('FateTempleleView');
  await game.pass(1000);
  expect([game.front, game.world.state.fatetemple.opened]).toEqual(['RewardView', [101]]);
});

test('who taps another page before the temples have come sees it when they have', async () => {
  const game = await play(strong);
  // Holds the answer with the temples back, so that the tap on the second tab comes while the view
  // has no temple yet.
  game.world.player.visit!.troubles.set(3620, 1000);
  Vopen('FateTempleleView');
  await until(() => game.sent(3620).length);
  game.row('tabs', 1).tap();
  await game.settle();
  // The early tap caused no message to the player, and the chosen page was filled once the temples
  // came.
  expect([game.told, levels().rows.length > 0]).toEqual([[], true]);
});

test('everything in the temples can be tapped', async () => {
  const game = await inTemple({ fatetemple: { best: { 10101: won(1), 10102: won(2), 10201: won(2) } } });
  expect(await tapAll(game, 'FateTempleleView')).toContain('btnBox');
});

test('what a level shows is in its best box, as often as it says', () => {
  for (const temple of Object.values(tables.FateTempleBattleCnf)) {
    for (const { ShowReward, SSS } of Object.values<FateTempleBattleCnf>(temple as {})) {
      // Each number in `SSS` counts as one piece, so one that stands there three times adds up to
      // 3. The box may hold more than is shown, but the shown amounts must match exactly.
      expect(addUp(SSS.map((no) => ({ tagtype: 'item', no, count: 1 })))).toEqual(expect.arrayContaining(drawReward(ShowReward)));
    }
  }
});

test('each bone lies in the boxes of the temples that its way leads to; who is fast finds one for every place', () => {
  const boxes = Object.entries(tables.FateTempleBattleCnf).map(([temple, levels]) => {
    const all = Object.values<FateTempleBattleCnf>(levels as {});
    return { temple: Number(temple), best: all.flatMap(({ SSS }) => SSS), next: all.flatMap(({ SS }) => SS) };
  });
  const temples = (bone: number) => boxes.filter(({ best, next }) => [...best, ...next].includes(bone)).map(({ temple }) => temple);
  // `TempNo` must name exactly the temples whose two best boxes hold the bone, in the order of the
  // battle table.
  for (const [no, { TempNo }] of Object.entries(tables.FateTempleDiaoluo)) expect([no, temples(Number(no))]).toEqual([no, TempNo]);
  // Only the best boxes count here. Items without a `Limit` add nothing, and the set drops
  // repeats, so all 4 * 7 places must occur.
  const places = boxes.flatMap(({ best }) => best.flatMap((no) => tables.ItemData[no]!.RelaKey?.Limit ?? []));
  expect(new Set(places).size).toBe(4 * 7);
});

test('a temple that comes back into sight says how long it is still open', async () => {
  const game = await play({ role: { numbers: { Grade: 999 } } });
  await game.open('FateTempleleView');
  const temple = FateTempleModel.ins().temples.findIndex(({ open }) => open), row = game.row('listTemples', temple);
  await game.pass(120_000);
  const shown = row.text('lblTime');
  // Gives the row its data again, as a list does when a row returns. The text must not jump back
  // to the time left at the moment of the answer, which is why the model keeps `end` as a fixed
  // moment.
  row.visual.data = FateTempleModel.ins().temples[temple];
  expect(row.text('lblTime')).toBe(shown);
});

/** On Wednesdays 103 is closed. */
test.each([[103, 101], [102, 102]])('who looks at temple %i as Wednesday begins finds himself at %i, with new challenges', async (temple, then) => {
  const game = await play(strong), { world, player, state } = game.world;
  const shown = () => {
    return [game.part<List<Temple>>('listTemples').selectedItem!.temple, game.text('labChances'), state.redTips.includes(CHANCES)];
  };
  // Stops 10 seconds before Wednesday begins; the 15 seconds that pass later cross into it.
  world.turnOn(nextWeek(world) + 2 * DAY - world.now - 10);
  await game.settle();
  // The free challenges of the old day are used up and the red point is off, so that what shows
  // afterwards can only come from the new day.
  Object.assign(state.fatetemple, { day: gameDay(world), used: tables.FateTempleCnf.FreeCnt });
  world.change(() => setRedTip(player, CHANCES, false));
  await game.open('FateTempleleView', temple);
  const before = shown();
  await game.pass(15_000);
  // 103 closes, so the view moves to 101, the first open temple; 102 stays open and stays chosen.
  // Both get 3 free challenges and the red point back.
  expect([before, shown()]).toEqual([[temple, '今日免费次数：0', false], [then, '今日免费次数：3', true]]);
});
