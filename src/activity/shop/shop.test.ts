/*
 * Plays the event shops from the tap to the state of the world behind them. Most tests start a
 * game, open a tab by its activity type, tap rows and then compare three things: what the page
 * shows, which messages were sent, and what the player owns. Each step that sends something has to
 * settle before the next look, or the old state would be read. The last test starts no game and
 * feeds answers straight to the model.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { CmnBuyView } from '../../ui/buy/CmnBuyView';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import type { ThemeActivityView } from '../theme/ThemeActivityView';
import { ExchangeShopCtrl } from './ExchangeShopCtrl';
import { ExchangeShopModel } from './ExchangeShopModel';

/**
 * Looked up at each call, so the window must be open by then, and a test never holds on to an old
 * one.
 */
const view = () => Vmgr.getView('ThemeActivityView') as ThemeActivityView;
const goods = (index: number) => new Seen(view()).row('list', index);
const coins = () => new Seen(view().ui.comTopView.comMoneyBar).row('dgMoney', 0).text('labMoney');

/**
 * Numbers that a test gives win over the default, a `Grade` of 50 included.
 */
async function shop(kind: number, numbers: Record<string, number> = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 50, ...numbers } } });
  await game.open('ThemeActivityView', kind, 1);
  return game;
}

/** Buys so many in the window that asks for it. */
async function buy(game: Game, count: number) {
  // The buying window must already be open, so a test taps the row and settles first. The amount
  // is set directly, without the controls of the window.
  const asks = Vmgr.getView('CmnBuyView') as CmnBuyView;
  asks['countChanged'](count);
  new Seen(asks).tap('btnBuy');
  await game.settle();
  // The window with the rewards is closed so that it does not stay in front for the next step.
  Vclose('RewardView');
  await game.settle();
}

// Three at 30 coins each take 90 of the 100. The 10 that are left are too few for a fourth, so the
// second tap leads to the ways to get coins instead of the buying window.
test('three of ten are bought at once, and the coins above follow', async () => {
  const game = await shop(114, { CapsuleCash: 100 });
  expect(coins()).toBe('100');
  goods(0).tap('btnBuy');
  await game.settle();
  await buy(game, 3);
  expect([coins(), goods(0).text('labNote'), game.sent(972)]).toEqual(['10', '限购 3/10', [expect.objectContaining({ itemIdx: 1, buy_num: 3 })]]);
  expect(game.world.state.bag.items).toContainEqual(expect.objectContaining({ ItemNo: 180013, Amount: 15 }));
  goods(0).tap('btnBuy');
  await game.settle();
  expect([game.front, game.told.at(-1)]).toEqual(['ItemGetWayView', '庆典币不足']);
});

test('goods that are sold out stand behind the others', async () => {
  const game = await shop(114);
  // Each pair is a place in the shop and how many were bought. With a limit of 1, goods 3 and 2
  // are sold out, so 1 and 4 come first and both groups are in order of their number.
  const list = [[3, 1], [1, 0], [2, 1], [4, 0]].map(([itemIdx, buy_cnt]) => (
    { itemIdx, buy_cnt, limit: 1, priceType: 24, price: 1, rinfo: [{ tagtype: 'item', no: 10001, count: 1 }] }));
  // The rest of the answer is kept as it was, so only the list differs.
  ThemeActivityModel.ins().refreshThemeDataBack({ ...ThemeActivityModel.ins().CollectShopInfo!, list } as never);
  await game.settle();
  expect(view().getCurPanel()!.part<any>('list').rows.items.map((row: { itemIdx: number }) => row.itemIdx)).toEqual([1, 4, 2, 3]);
});

// The same request is sent twice, once in each event. The first is refused and costs nothing,
// which shows that the refusal does not depend on the page hiding the good.
test('coins of the board are sold only while it is there to take them', async () => {
  const game = await shop(114, { CapsuleCash: 100 }), ctrl = ThemeActivityCtrl.ins(), model = ThemeActivityModel.ins();
  // The list is asked for at each call, since what it holds changes with the event.
  const sold = () => model.getListByType(1).some(({ rinfo }) => rinfo?.[0]?.tagtype === 'godareacoin');
  expect(sold()).toBe(false);
  const buyThem = () => ctrl.sendGuildAdvShopBuy(model.getThemetId(), 1141, 13, 1);
  buyThem();
  await game.settle();
  expect([game.told, game.world.state.role.numbers.CapsuleCash]).toEqual([['这件货物不在架上'], 100]);
  await game.order('event next');
  buyThem();
  await game.settle();
  expect([sold(), game.world.state.events[1]!.own[1581]]).toMatchObject([true, { coins: 10 }]);
});

// An `end` of 0 is what marks the skin as owned without a time limit.
test('a skin that no other shop has is there for good once it is bought', async () => {
  const game = await shop(114, { CapsuleCash: 300 });
  ThemeActivityCtrl.ins().sendGuildAdvShopBuy(ThemeActivityModel.ins().getThemetId(), 1141, 15, 1);
  await game.settle();
  expect(game.world.state.skins.owned).toEqual([expect.objectContaining({ hero: 1003, fashion: 1, end: 0 })]);
});

test('a pack for diamonds is bought without a question; one that is sold out goes to the end, and the clock runs on', async () => {
  const game = await shop(111, { RealYuanBao: 2000 }), model = ThemeActivityModel.ins(), end = model.endOf(1111);
  const names = () => view().getCurPanel()!.part<any>('list').rows.items.map(({ title }: { title: string }) => title);
  // The index holds for both rounds, because a pack changes its place only when it is sold out.
  for (let i = 0; i < 2; i++) {
    goods(3).tap('btnBuy');
    await game.settle();
    Vclose('RewardView');
    await game.pass(5000);
  }
  expect(names()).toEqual(['修为补给', '突破补给', '锻造补给', '传说之约', '贤者之约']);
  // Two packs at 480 leave 1040 of 2000. The end of the activity is compared with the one read at
  // the start, though ten seconds have passed since.
  expect([game.world.state.role.numbers.RealYuanBao, game.sent(935).length, model.endOf(1111)]).toEqual([2000 - 2 * 480, 2, end]);
});

// The clock starts 30 seconds before midnight, so the 32 seconds near the end lead into the next
// day. Before that, two quick taps on the free pack send one request, and its reward of 15 comes
// once.
test('packs are new at midnight: the free one is taken once, and what is bought up cannot be paid for', async () => {
  const game = await play({ role: { numbers: { Grade: 50 } } }), slot = (place: number) => new Seen(view().getCurPanel()!.part<any>(`comItem${place}`));
  await game.order('clock 23:59:30');
  await game.open('ThemeActivityView', 101, 1);
  slot(1).tap('btnBuy');
  slot(1).tap('btnBuy');
  await game.settle();
  Vclose('RewardView');
  await game.settle();
  expect([game.sent(631).length, slot(1).text('btnBuy'), game.world.state.role.numbers.CapsuleCash]).toEqual([1, '已售馨', 15]);
  // The payment is made in the world itself, without a tap on the page. The page still has to show
  // the pack as sold out, and a second payment has to throw.
  game.world.world.change(() => void charge(game.world.player, 3141));
  expect(() => charge(game.world.player, 3141)).toThrow();
  await game.settle();
  expect(slot(2).text('btnBuy')).toBe('已售馨');
  await game.pass(32_000);
  expect(slot(2).text('btnBuy')).toBe('6元');
});

// Two taps in a row on the hero send one request and count 1 of 5. The hero costs 220 and the five
// supplies 250 together, which leaves 530 of 1000.
test('heroes are sold one by one, supplies by amount; a second tap pays nothing', async () => {
  const game = await shop(112, { RealYuanBao: 1000 });
  goods(0).tap('btnBuy');
  goods(0).tap('btnBuy');
  await game.settle();
  Vclose('RewardView');
  expect([game.sent(1325).length, goods(0).text('labNote')]).toEqual([1, '限购 1/5']);
  await game.open('ThemeActivityView', 106, 1);
  goods(2).tap('btnBuy');
  await game.settle();
  await buy(game, 5);
  expect([goods(2).shows('imgSold'), game.world.state.role.numbers.RealYuanBao]).toEqual([true, 1000 - 220 - 250]);
});

// Each exchange takes 8 of the first item, so two of them leave 4 of 20 and give 2 of the other.
test('things are exchanged for others; guests of another world have a number of their own for it', async () => {
  const game = await play({ role: { numbers: { Grade: 50 } }, bag: { items: [{ Id: 1, ItemNo: 10019, Amount: 20 }], lastId: 1 } });
  await game.open('ThemeActivityView', 121, 1);
  goods(1).tap('btnBuy');
  await game.settle();
  await buy(game, 2);
  const held = game.world.state.bag.items.map(({ ItemNo, Amount }) => [ItemNo, Amount]);
  expect([goods(1).text('labNote'), held]).toEqual(['限购 2/5', [[10019, 4], [10020, 2]]]);
  // With this type set, the same kind of request goes out under message 2202.
  ExchangeShopModel.ins().actType = 3;
  ExchangeShopCtrl.ins().sendExchangeShopBuy(2001, 1211, 2, 1);
  await game.settle();
  expect(game.sent(2202)).toHaveLength(1);
});

test('the answers about offers change the rows that they are about', () => {
  const model = ThemeActivityModel.ins(), tell = (body: object) => model.refreshThemeDataBack(body as never);
  // Offers 1 and 3 want one thing and offer 2 wants three; the kinds asked for below split them by
  // that.
  const words = [1, 3, 1].map((count, i) => ({ exchange_no: i + 1, winfo: Array.from({ length: count }, () => ({})) }));
  tell({ act_type: 113, einfo: words });
  expect([1, 2].map((kind) => model.getExchangelist(kind).map(({ exchange_no }) => exchange_no))).toEqual([[1, 3], [2]]);
  tell({ act_type: 153, all_iinfo: [30, 6, 98].map((chong_zhi_id) => ({ chong_zhi_id })) });
  expect(model.newYearInverstUI!.all_iinfo.map(({ chong_zhi_id }) => chong_zhi_id)).toEqual([6, 30, 98]);
  // Rows 1 and 3 name the same skin, so one purchase marks both as owned. The free reward is found
  // by its place and marks row 2 alone. The rows arrive as 3, 1, 2 and are kept in order.
  tell({ act_type: 143, list: [3, 1, 2].map((sort) => ({ sort, heroNo: 1001, fashionNo: sort === 2 ? 2 : 1, owned: 0, taked: 0 })) });
  model.postBuySkinBack({ heroNo: 1001, fashionNo: 1 });
  model.postSkinSaleFreeReward({ seq: 2 });
  expect(model.SkinSellUI!.list.map(({ sort, owned, taked }) => [sort, owned, taked])).toEqual([[1, 1, 0], [2, 0, 1], [3, 1, 0]]);
});
