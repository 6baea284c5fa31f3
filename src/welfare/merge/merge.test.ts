/*
 * Plays a merger's events through a simulated world: windows are opened and tapped, then what the
 * player is told, what the server holds and which messages went out are compared. The party helper
 * starts a game on the merger's third day and hands out tools that the tests share. Buttons are
 * pressed through act, which waits for the answers, while lie calls the controller directly and so
 * reaches the refusals that the windows would keep from the player. Messages and sent requests
 * pile up within a game, so tests empty them before a step that counts them.
 */
import { expect, test } from 'vitest';
import { tables } from '../../../sandbox/data';
import { nextDay } from '../../../sandbox/pve/days';
import { Refusal } from '../../../sandbox/Refusal';
import { setNumber } from '../../../sandbox/role/role';
import { charge, checkSale } from '../../../sandbox/shop/orders';
import { merged, mergers } from '../../../sandbox/welfare/merged';
import { did } from '../../../sandbox/welfare/tasks';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { HOUR } from '../../framework/util/seconds';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { DayState } from '../sign/DayState';
import { MergeCtrl } from './MergeCtrl';
import { MergeModel } from './MergeModel';
import type { MergeSigninItem } from './MergeSigninItem';

const [SHOP, EXCHANGE, SIGNIN] = [1, 2, 3];
/** Of the first day: five won battles, a cheap pack, and one for nobles. Of the fourth: the login. */
const [WINS, PACK, NOBLE_PACK, LATER] = [2063112, 2063141, 2063143, 2063411];
/** By their rows in `PayData`. */
const [FREE, PAID] = [1601, 1602];

/** The third day of a merger; the second one was missed. */
async function party(numbers: Record<string, number> = {}) {
  // The given numbers are spread last and win over the defaults: party({ RealYuanBao: 30 }) starts
  // with 30 diamonds and still has Grade 60.
  const role = { numbers: { Grade: 60, Vip: 0, RealYuanBao: 50, UnionCoin: 80, ...numbers } };
  const game = await play({ merged: merged.start('merged') as object, role }), { world, player, state } = game.world;
  // Settling first lets the answer arrive; a reward window it may have opened is then closed, so
  // that the window under test is in front again for the next step.
  const act = async (what: () => unknown) => {
    what();
    await game.settle();
    Vclose('RewardView');
    await game.settle();
  };
  // The numbers are the world's own object and no copy, so a balance read after a purchase is the
  // new one.
  return {
    game, world, player, state, model: MergeModel.ins(), numbers: state.role.numbers, act,
    /** The answer to the question in front. */
    agree: () => act(() => (Vmgr.getView(Vmgr.getTop()!) as any).btns[1].raise('tap')),
    /** What the player hears when the client asks what no button would. */
    async lie(what: (ctrl: MergeCtrl, actNo: number) => void) {
      // Older messages are dropped first, so what comes back belongs to this request alone. An
      // empty string means that nobody complained.
      game.told.length = 0;
      await act(() => what(MergeCtrl.ins(), MergeModel.ins().actNo));
      return game.told.splice(0).join();
    },
  };
}

test('a missed day is made up for with diamonds, and too few open the way to more; the day itself is claimed once', async () => {
  const { game, world, player, numbers, act, agree, lie, model } = await party({ RealYuanBao: 30 });
  const { TAKEN, MISSED, READY, AHEAD } = DayState;
  const states = () => model.signin!.signList!.slice(0, 4).map(({ status }) => status);
  await game.open('MergeSigninView');
  expect([states(), game.redDot('btnGet')]).toEqual([[TAKEN, MISSED, READY, AHEAD], true]);
  // Both taps fall before any answer can arrive. The day is claimed once, and the second tap
  // brings no refusal: the list of messages checked further down holds only the one about
  // diamonds.
  await act(() => [1, 2].forEach(() => game.tap('btnGet')));
  expect([states(), game.part('btnGet').enabled, RedPointModel.ins().getServerRP(30503)]).toEqual([[TAKEN, MISSED, TAKEN, AHEAD], false, false]);
  const makeUp = async () => {
    // Rows count from 0, so row 1 is the missed second day.
    await act(() => game.row('list', 1).tap());
    expect([game.front, game.text('labText')]).toEqual(['ConfirmBuyUseMonWin1', expect.stringContaining('50')]);
    await agree();
  };
  await makeUp();
  // With 30 diamonds against a price of 50 the client stops by itself: it opens the ways to get
  // more and sends no 2026.
  expect([game.front, game.told, game.sent(2026)]).toEqual(['ItemGetWayView', ['钻石不足，无法补签'], []]);
  Vclose('ItemGetWayView');
  await act(() => world.change(() => setNumber(player, 'RealYuanBao', 90)));
  await makeUp();
  // 90 diamonds less the price of 50 leave 40.
  expect([states()[1], numbers['RealYuanBao']]).toEqual([TAKEN, 40]);
  // Day 2 has been made up for, day 3 claimed, and day 4 is still ahead; neither claiming nor
  // making up works for them, and the server words it the same way.
  for (const day of [2, 3, 4]) {
    expect(await lie((ctrl, actNo) => ctrl.sendSigninRewMsg(actNo, SIGNIN, day))).toBe('签到奖励无法领取');
    expect(await lie((ctrl, actNo) => ctrl.sendFillSigninMsg(actNo, SIGNIN, day))).toBe('签到奖励无法领取');
  }
});

test('goals of a later day stay shut; reached ones are paid once and fill the bar, on which boxes open', async () => {
  const { game, world, player, state, act, lie, model } = await party();
  await game.open('MergeSevenView');
  // Row 4 is the fifth day, and the merger is in its third. The selection has to stay where it
  // was, on row 0.
  await act(() => game.row('listDay', 4).tap());
  expect([game.told.splice(0), game.part('listDay').selectedIndex]).toEqual([['未到达解锁时间'], 0]);
  expect(await lie((ctrl) => ctrl.sendSevenGetMsg(LATER, 1))).toBe('该目标尚未解锁');
  expect(await lie((ctrl) => ctrl.sendSevenGetMsg(WINS, 1))).toBe('尚未达成，无法领取');
  expect(await lie((ctrl) => ctrl.sendSevenGetMsg(PACK, 1))).toBe('尚未达成，无法领取');
  Vclose('MergeSevenView');
  world.change(() => did(player, 'win', 5));
  await game.open('MergeSevenView');
  const first = () => game.row('list', 0);
  expect(first().text()).toContain('登录1天');
  // The taken goal gives up the first place, so first() finds another row in the next step. It
  // must be looked up anew and not kept in a variable.
  await act(() => first().tap('btnTake'));
  await act(() => [1, 2].forEach(() => first().tap('btnTake')));
  // Five requests in all: three lies, the login goal, and just one for the double tap on the won
  // battles. Two goals paid make the bar say 2.
  expect([state.merged.goals, game.text('labVal'), game.sent(2030).length]).toEqual([{ 2063111: 1, [WINS]: 1 }, '2', 5]);
  const bar = () => [game.part('bar').value, game.text('labVal')];
  // The bar doesn't follow the value evenly: 50 stands at 45 and 51 at 51, while the label beside
  // it keeps the true value.
  for (const [val, shown] of [[40, 40], [50, 45], [51, 51]]) {
    await act(() => model.setSeven({ val: val!, boxes: [], goals: [] }));
    expect(bar()).toEqual([shown, `${val}`]);
  }
  // The model was just told 51, but only on the client. The server goes by its own count of two
  // goals and refuses.
  expect(await lie((ctrl) => ctrl.sendSevenBoxMsg(1))).toBe('尚未达成，无法领取');
  const goals = Object.entries(tables.TaskInfo).filter(([, { Merge }]) => Merge && Merge.Day < 4 && Merge.Tab < 4);
  // Twelve goals are written straight into the server's state, past every claim, so the client
  // knows nothing of them until the page is requested again.
  world.change(() => Object.assign(state.merged.goals, Object.fromEntries(goals.slice(0, 12).map(([id]) => [id, 1]))));
  await act(() => MergeCtrl.ins().requestPage(2063));
  await act(() => game.part('grpBoxes').at(0).ui.item.raise('tap'));
  // The box opens once; asking for it again gets the same refusal as a box that is out of reach.
  expect([state.merged.boxes, await lie((ctrl) => ctrl.sendSevenBoxMsg(1))]).toEqual([[1], '尚未达成，无法领取']);
});

test('who has the goals open at five in the morning sees what the new day has reached', async () => {
  const { game, world } = await party(), calls = () => [1, 2].map((day) => game.row('listDay', day).shows('imgRed'));
  await game.open('MergeSevenView');
  const seen = [calls()];
  // The clock stops ten seconds short of the new day, and the eleven seconds that pass next carry
  // the open window across it. Nothing is opened again, so the new mark must come from the
  // window's own refresh.
  world.turnOn(nextDay(world) - world.now - 10);
  await game.pass(11_000);
  seen.push(calls());
  expect(seen).toEqual([[false, false], [true, false]]);
});

test('goals that were reached and not taken come by mail at the end, once', async () => {
  const { game, world, player, state } = await party();
  world.change(() => did(player, 'win', 5));
  mergers.endIn(world, 10);
  // The first stretch goes past the end, which is ten seconds away. The second gives a repeated
  // letter the chance to show up, and the single entry expected below rules it out.
  for (let i = 0; i < 2; i++) await game.pass(61_000);
  const letters = state.mail.letters.filter(({ title }) => title === '七日目标奖励补发');
  expect(letters.map(({ rewards }) => rewards.find(({ tagtype }) => tagtype === 'unioncoin')?.count)).toEqual([7]);
});

test('packs of a day ask for diamonds and rank, and sell out', async () => {
  const { game, numbers, state, act, agree, lie } = await party({ RealYuanBao: 320 });
  await game.open('MergeSevenView');
  await act(() => game.part('tabs').tabList.rowAt(3).raise('tap'));
  await act(() => game.part('tabs').tabList.raise('rowTap', { index: 3, item: game.part('tabs').tabDataAry[3], row: null }));
  const buy = async (row: number) => {
    await act(() => game.row('list', row).tap('btnBuy'));
    await agree();
  };
  await buy(2);
  // The client turns the noble pack down after the question was agreed to, and no 2031 leaves it.
  // The lie that follows shows that the server checks the rank as well.
  expect([game.told.splice(0), game.sent(2031)]).toEqual([['贵族1可购入该礼包'], []]);
  expect(await lie((ctrl) => ctrl.sendSevenBuyMsg(NOBLE_PACK, 1))).toBe('贵族等级不足');
  for (let i = 0; i < 3; i++) await buy(0);
  // Three packs take 150 of the 320 diamonds and leave 170. For a pack the goals hold the number
  // bought, here 3, which is also its limit.
  expect([numbers['RealYuanBao'], state.merged.goals[PACK], await lie((ctrl) => ctrl.sendSevenBuyMsg(PACK, 1))]).toEqual([170, 3, '购买次数已用完']);
  await act(() => game.row('list', 1).tap('btnBuy'));
  expect(game.text('labText')).toBe('钻石不足，是否前往钻石商店购买？');
});

test('the shop gives its free pack once a day, and asks for money before it sells; a lie buys nothing', async () => {
  const { game, world, player, numbers, state, act, agree, lie } = await party({ RealYuanBao: 100 });
  await game.open('MergeShopView');
  const row = (i: number) => game.row('list', i);
  await act(() => [1, 2].forEach(() => row(0).tap('btnMoney')));
  // The free pack adds 10 diamonds to the 100, once for two taps, and its red point goes out.
  expect([state.merged.packs[1], row(0).shows('imgSold'), numbers['RealYuanBao'], RedPointModel.ins().getServerRP(30501)]).toEqual([1, true, 110, false]);
  await act(() => row(1).tap('btnBuy'));
  expect(game.text('labText')).toBe('是否确定花费50钻石购买此礼包？');
  await agree();
  await act(() => row(2).tap('btnBuy'));
  await agree();
  // 110 less 50 makes 60, too little for the third row, so that pack isn't recorded.
  expect([state.merged.packs, numbers['RealYuanBao'], game.told.splice(0)]).toEqual([{ 1: 1, 2: 1 }, 60, ['购买成功', '钻石不足']]);
  for (const id of [1, 4, 101]) expect(await lie((ctrl, actNo) => ctrl.sendShopBuyMsg(actNo, SHOP, id))).toBe('商品已下架');
  // A number that isn't the running event's is answered as an event that has ended, before the
  // pack matters.
  expect(await lie((ctrl, actNo) => ctrl.sendShopBuyMsg(actNo + 1, SHOP, 2))).toBe('活动已结束');
  await act(() => world.change(() => charge(player, PAID)));
  expect([row(3).shows('imgSold'), numbers['RealYuanBao']]).toEqual([true, 120]);
  // Both are used up for today: the free one was taken and the paid one charged. A sale must
  // therefore be refused before money is asked for.
  for (const id of [FREE, PAID]) expect(() => checkSale(player, id)).toThrow(Refusal);
  world.turnOn(24 * HOUR);
  await game.pass(61_000);
  expect([row(0).shows('btnMoney'), row(3).shows('btnMoney')]).toEqual([true, true]);
});

test('coins are exchanged as often as the limit says', async () => {
  const { game, numbers, state, act, lie } = await party();
  await game.open('MergeExchangeView');
  const swap = (id: number, count: number) => lie((ctrl, actNo) => ctrl.sendExchangeMsg(actNo, EXCHANGE, id, count));
  // Three pieces cost 60 coins further down, so one costs 20. Five would need 100 of the 80 coins;
  // eight are too dear as well, yet the limit is what the player hears of. A negative count is
  // treated like goods that aren't on sale.
  expect([await swap(102, 8), await swap(102, 5), await swap(102, -1), await swap(2, 1)]).toEqual(['购买次数已用完', '货币不足', '商品已下架', '商品已下架']);
  // This tap alone exchanges nothing: the three pieces of the next call are the whole count in the
  // end.
  await act(() => game.row('list', 1).tap('btnBuy'));
  expect([await swap(102, 3), numbers['UnionCoin'], state.merged.swaps]).toEqual(['', 20, { 102: 3 }]);
});

test('the light of the day that can be claimed lies behind its thing', async () => {
  const { game } = await party();
  await game.open('MergeSigninView');
  const day = game.row('list', 2), { y, height } = day.part('item');
  expect((day.visual as MergeSigninItem)['glow']!.y).toBe(y + height / 2);
});

test('another day brings itself, and who only stands there asks little', async () => {
  // Counts the requests with numbers from 2005 to 2032 since the list was last emptied.
  const { game, world, model } = await party(), asked = () => game.world.sent.filter(({ id }) => id >= 2005 && id <= 2032).length;
  await game.open('MergeSigninView');
  game.world.sent.length = 0;
  // Half a day less 90 seconds is skipped and 181 seconds are played through, so the change of day
  // is met with the window open and few requests allowed.
  world.turnOn(12 * HOUR - 90);
  await game.pass(181_000);
  expect([model.signin!.day_no, game.row('list', 3).text('labState')]).toEqual([4, '可领取']);
  expect(asked()).toBeLessThan(5);
  Vclose('MergeSigninView');
  await game.open('MergeSevenView');
  game.world.sent.length = 0;
  // Three more days bring the merger from its fourth to its seventh, with fewer than ten requests
  // over the whole stretch.
  for (let day = 0; day < 3; day++) {
    world.turnOn(24 * HOUR);
    await game.pass(181_000);
  }
  expect([model.curDay, asked() < 10]).toEqual([7, true]);
});

test('with the end of the events their windows close and the ways to them say so; the last day is for claiming', async () => {
  const { game, world } = await party();
  await game.open('MergeView');
  const time = (row: number, i = 0) => game.row('list', row).text(`labTime${i}`);
  expect([time(0), time(2)]).toEqual([expect.stringMatching(/^活动剩余时间：5天/), expect.stringMatching(/^活动剩余时间：4天/)]);
  mergers.endIn(world, 20 * HOUR);
  world.turnOn(0);
  await game.pass(61_000);
  // 20 hours less the 61 seconds played show as 19. The goals now count down the time for
  // claiming, the first event of row 2 is over, and the second one still runs.
  expect([time(0), time(2), time(2, 1)]).toEqual([expect.stringMatching(/^领奖剩余时间：19小时/), '活动已结束', expect.stringMatching(/^活动剩余时间：19/)]);
  game.row('list', 2).tap('btnBanner0');
  await game.settle();
  expect([game.told.splice(0), game.front]).toEqual([['活动已结束'], 'MergeView']);
  game.row('list', 0).tap('btnBanner0');
  await game.settle();
  expect(game.front).toBe('MergeSevenView');
  mergers.endIn(world, 10);
  world.turnOn(0);
  await game.pass(61_000);
  // Emptied only after the end has been noticed, so the five quiet minutes below must pass without
  // a single request.
  game.world.sent.length = 0;
  expect([game.told.splice(0), game.front === 'MergeSevenView']).toEqual([['活动已结束'], false]);
  await game.pass(5 * 61_000);
  expect(game.world.sent.filter(({ id }) => id >= 2005 && id <= 2032)).toEqual([]);
});

test.each(['MergeView', 'MergeExchangeView', 'MergeShopView', 'MergeSigninView', 'MergeSevenView'] as const)('every way out of %s leads back', async (window) => {
  const { game } = await party();
  // A minimum is asked of the result, so that a window with next to nothing to tap can't pass
  // unnoticed.
  expect((await tapAll(game, window)).length).toBeGreaterThan(2);
});
