import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { dayOf } from '../../../../sandbox/login/calendar';
import type { State } from '../../../../sandbox/slice';
import { random, stage } from '../../../engine';
import { viewCode } from '../../../framework/view/ViewCode';
import { Vclose } from '../../../framework/view/ViewMgr';
import { SpiritModel } from '../SpiritModel';
import { SpiritTab } from '../spiritTabs';
import { LotteryView } from './LotteryView';

const BELL = 110025;
const [FIRST, ESSENCE] = [110001, 110026];
const CALLING = 1700;

let game: Game;
const held = (no: number) => game.world.state.bag.items.reduce((sum, { ItemNo, Amount }) => sum + (ItemNo === no ? Amount : 0), 0);

async function enter(Amount = 30, spiritLottery: Partial<State['spiritLottery']> = {}) {
  game = await play({ bag: { items: [{ Id: 1, ItemNo: BELL, Amount }], lastId: 1 }, spiritLottery });
  await viewCode.load('LotteryView');
  const pane = stage.add(new LotteryView());
  pane.onAdded();
  await game.settle();
}

/** Lets the rewards land; whoever presents himself meanwhile is sent away. */
async function watch() {
  await game.pass(CALLING);
  for (let i = 0; i < 12 && game.front !== 'LotteryReward'; i++) {
    Vclose('HatchRewView');
    await game.pass(500);
  }
}

test('the free draw costs nothing and comes back; the very first spirit is new, and known from then on', async () => {
  await enter();
  vi.spyOn(random, 'next').mockReturnValue(0);
  expect([game.text('btnOnce'), game.redDot('btnOnce'), game.shows('grpCost1')]).toEqual(['免费', true, false]);
  game.tap('btnOnce');
  await game.settle();
  expect(SpiritModel.ins().have).toEqual([]);
  await watch();
  expect([game.sent(1526), held(BELL), held(FIRST)]).toEqual([[{ cnt: 1, type: 0 }], 30, 1]);
  expect(SpiritModel.ins().have).toEqual([FIRST]);
  Vclose('LotteryReward');
  await game.settle();
  expect([game.text('btnOnce'), game.text('labTime'), SpiritModel.ins().have]).toEqual(['召唤1次', expect.stringContaining('后免费'), [FIRST]]);
  await game.pass(181_000);
  expect(game.text('btnOnce')).toBe('免费');
});

test('a second tap before the answer pays for no second draw; a day that is used up is refused, and costs nothing', async () => {
  await enter();
  game.tap('btnTen');
  expect(() => game.tap('btnTen')).toThrow();
  await game.settle();
  await watch();
  Vclose('LotteryReward');
  await game.settle();
  expect([game.sent(1526).length, held(BELL), game.text('held'), game.text('labDaily')]).toEqual([1, 20, '20', '本日召唤：10/30']);
  game.world.state.spiritLottery.today = { day: dayOf(game.world.world), drawn: 30 };
  game.told.length = 0;
  game.tap('btnTen');
  await game.settle();
  expect([game.told, held(BELL)]).toEqual([['本日召唤次数已达上限'], 20]);
  game.tap('btnTen');
  await game.settle();
  expect(game.sent(1526).length).toBe(3);
  await game.order('day +1');
  await game.pass(61_000);
  expect(game.text('labDaily')).toBe('本日召唤：0/30');
});

test('without bells the ways to them open; a box is taken once, and the last one begins the bar anew', async () => {
  await enter(9, { progress: 210, taken: [50, 100] });
  game.tap('btnTen');
  await game.settle();
  expect([game.front, game.sent(1526)]).toEqual(['ItemGetWayView', []]);
  Vclose('ItemGetWayView');
  await game.settle();
  game.part('chests').boxes[2].raise('tap', { data: {} });
  await game.settle();
  expect([game.sent(1524), game.world.state.spiritLottery]).toMatchObject([[{ progress: 200 }], { progress: 10, taken: [] }]);
});

test('rare spirits are released at once if the player wants it, and he sees what they left', async () => {
  await enter(30, { releases: true, known: [FIRST] });
  vi.spyOn(random, 'next').mockReturnValue(0);
  game.tap('btnTen');
  await game.settle();
  await game.pass(CALLING + 2500);
  expect([held(FIRST), held(ESSENCE) > 0, game.front]).toEqual([0, true, 'RewardView']);
  expect(game.text('lblTips')).toBe('稀有灵宠已自动分解并返还精华');
});

test('nobody leaves the tab before he has seen what he drew; after a refusal he can', async () => {
  game = await play({ bag: { items: [{ Id: 1, ItemNo: BELL, Amount: 30 }], lastId: 1 } });
  const view = await game.open('SpiritMainView', SpiritTab.LOTTERY), leave = () => game.row('tabs', SpiritTab.HATCH).tap();
  const { troubles } = game.world.player.visit!;
  troubles.set(1526, 1000);
  game.tap('btnTen');
  expect(leave).toThrow();
  await game.settle();
  await watch();
  expect(game.front).toBe('LotteryReward');
  Vclose('LotteryReward');
  await game.settle();
  troubles.set(1526, 'no');
  game.tap('btnTen');
  await game.settle();
  leave();
  await game.settle();
  expect(view.getTabPaneIndex()).toBe(SpiritTab.HATCH);
});
