/*
 * Plays the shop window against a sandbox world: opening, buying, refreshing, wishing, and losing
 * the line or the right to a shop. The tests act through taps and then compare what the window
 * shows, what the model holds and what the world has stored. Answers arrive later than the tap, so
 * `settle` has to be awaited before anything is checked. Changes made straight in the world stand
 * for what happens without the window knowing.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { setNumber } from '../../../sandbox/role/role';
import { pageTold, shelvesOf } from '../../../sandbox/shop/shelves';
import { Conf } from '../../framework/config/Conf';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { ShopCtrl } from '../ShopCtrl';
import { ShopModel } from '../ShopModel';
import type { ShopGoodsTile } from './ShopGoodsTile';
import type { ShopView } from './ShopView';

const DAILY = 1001, OFFERS = 1009, ARTS = 1010;
/**
 * `numbers` is spread last, so a test can replace a single value, such as `Cash: 10`, and keep the
 * others. `more` goes in beside `role`; a `role` inside it would replace the whole one.
 */
const start = (numbers: object = {}, more: object = {}) => play({
  role: { numbers: { Uid: 12, Grade: 80, Cash: 5_000_000, RealYuanBao: 5000, ...numbers }, texts: { Name: '云中客' } }, ...more,
});

/**
 * Looked up at each call, because tests close and reopen windows and an instance that was kept
 * could be an old one.
 */
const view = () => Vmgr.getView('ShopView') as ShopView;
/**
 * The groups joined into one list, in the order of the shelves; `tileOf` counts on that order.
 */
const shown = () => view().ui.list.rows.items.flatMap(({ list }) => list);

/** The tile of the first good that is as wished. */
function tileOf(game: Game, fits: (goods: ReturnType<typeof shown>[number]) => boolean): ShopGoodsTile {
  const at = shown().findIndex(fits);
  // Turns a place in the flat list into a row and a tile: place 4 is row 1, `tile2`.
  return game.row('list', Math.floor(at / 3)).part(`tile${(at % 3) + 1}`);
}

/**
 * `more` counts the taps on the plus button. The window starts at 1, so `more + 1` are bought.
 */
async function buy(game: Game, fits: Parameters<typeof tileOf>[1], more = 0) {
  tileOf(game, fits).ui.btnBuy.raise('tap');
  await game.settle();
  for (let i = 0; i < more; i++) game.tap('addOne');
  game.tap('btnBuy');
  await game.settle();
}

test('the window opens at the shop with a red point, or at the one that was asked for', async () => {
  const game = await start();
  await game.open('ShopView');
  // Something is there for nothing.
  expect([view().tabData[view().ui.subTabs.selectedIndex]!.shop, tileOf(game, () => true).ui.btnBuy.red]).toEqual([OFFERS, true]);
  await game.open('ShopView', 1017);
  expect([ShopModel.ins().curShopId, game.text('lblStage'), game.shows('btnRefresh'), game.shows('btnJump')]).toEqual([1017, '当前命运之殿层数：0', false, true]);
  // For a number that has no tab the window is expected to fall back to the first one.
  await game.open('ShopView', 777);
  expect(view().ui.tabs.selectedIndex).toBe(0);
});

test('a shop that does not open leaves the player in the one that he sees', async () => {
  const game = await start();
  await game.open('ShopView', OFFERS);
  const at = () => [view().ui.tabs.selectedIndex, view().ui.subTabs.selectedIndex, ShopModel.ins().curShopId], before = at();
  // The refusal holds for one request only: the second tap below goes through although nothing is
  // cleared.
  game.world.player.visit!.troubles.set(133, 'no');
  game.row('tabs', 1).tap();
  await game.settle();
  expect(at()).toEqual(before);
  game.row('tabs', 1).tap();
  await game.settle();
  expect(at()).not.toEqual(before);
});

test('two of three are bought: the good, the money and the bag follow', async () => {
  const game = await start(), { numbers } = game.world.state.role;
  await game.open('ShopView', DAILY);
  // `numbers` is the live state of the world, so the old `HeroExp` is copied before the purchase
  // changes it.
  const isExp = ({ item_tag }: { item_tag?: string }) => item_tag === 'heroexp', { price } = shown().find(isExp)!, exp = numbers['HeroExp']!;
  await buy(game, isExp, 1);
  // Two at 20_000 each make the 40_000, and one of the three is left for the purchase below.
  expect([numbers['Cash'], numbers['HeroExp'], shown().find(isExp)!.leftbuy_cnt]).toEqual([5_000_000 - 2 * price, exp + 40_000, 1]);
  await buy(game, isExp);
  expect([tileOf(game, isExp).ui.imgSold.visible, game.told]).toEqual([true, []]);
});

test.each<[string, object, (game: Game) => void, string]>([
  ['too little money', { Cash: 10 }, () => {}, '货币不足'],
  ['a row that another day has replaced', {}, (game) => game.world.world.change(() => (game.world.state.shops[DAILY]!.bought[2] = 2)), '购买次数已用完'],
])('%s: the player hears it, and nothing is taken', async (_, numbers, before, words) => {
  const game = await start(numbers), { Cash } = game.world.state.role.numbers;
  await game.open('ShopView', DAILY);
  // Runs after the page has come, so the window still offers the row as it was when the purchase
  // is asked for.
  before(game);
  await buy(game, ({ idx }) => idx === 2);
  expect([game.told, game.world.state.role.numbers['Cash']]).toEqual([[words], Cash]);
  // What the screen shows is what is there now.
  const left = (goods: readonly { leftbuy_cnt?: number }[] = []) => goods.map(({ leftbuy_cnt }) => leftbuy_cnt);
  // The right side is a page made anew by the world, so a window that kept its old rows after the
  // refusal would fail here.
  expect(left(shown())).toEqual(left(pageTold(game.world.player, DAILY).ilist));
});

test('who is no noble of that level cannot even ask for it', async () => {
  const game = await start({ Vip: 2 });
  await game.open('ShopView', OFFERS);
  // The good wants level 3 and the player has 2. That the shop is still in front shows that no
  // purchase window was opened.
  tileOf(game, ({ vip_limit = 0 }) => vip_limit === 3).ui.btnBuy.raise('tap');
  await game.settle();
  expect([game.told, game.front]).toEqual([['贵族等级不足'], 'ShopView']);
});

test('a line that is cut during a purchase brings one or none, and the row agrees with the server', async () => {
  const game = await start(), { state, player } = game.world, outcomes = new Set<number>();
  const isStone = ({ idx }: { idx: number }) => idx === 2;
  await game.open('ShopView', DAILY);
  // Each round cuts the line one frame later, from 0 to 9 frames after the tap, so that the cut
  // falls before the purchase in some rounds and after it in others.
  for (let frames = 0; frames < 10; frames++) {
    // Gives each round the same start, with two left to buy.
    game.world.world.change(() => (shelvesOf(player, DAILY).bought[2] = 0));
    const before = state.role.numbers['Cash']!, { price } = shown().find(isStone)!;
    tileOf(game, isStone).ui.btnBuy.raise('tap');
    await game.settle();
    game.tap('btnBuy');
    for (let i = 0; i < frames; i++) await passFrame(16);
    game.world.cut();
    game.world.lineIs = 'up';
    await game.pass(4000);
    // Windows do not outlast it.
    await game.open('ShopView', DAILY);
    const bought = shelvesOf(player, DAILY).bought[2] ?? 0;
    outcomes.add(bought);
    // The money taken has to match the count that the world has stored: with none bought nothing
    // is gone and 2 are left, with one bought the price is gone and 1 is left.
    expect([bought <= 1, before - state.role.numbers['Cash']!, shown().find(isStone)!.leftbuy_cnt]).toEqual([true, bought * price, 2 - bought]);
  }
  // Both outcomes have to occur, or the rounds would not have reached both sides of the purchase.
  expect([...outcomes].sort()).toEqual([0, 1]);
});

test('a refresh that would lose a rare good asks first; the free one comes before those that cost', async () => {
  const game = await start(), { numbers } = game.world.state.role;
  await game.open('ShopView', ARTS);
  const isRare = () => shown().some(({ item_no = 0 }) => [60021, 60022].includes(item_no));
  // Other players' shelves are tried until a rare good turns up, 40 times at most. If none does,
  // the check for `ConfirmWin` below can fail, but it cannot pass unnoticed.
  for (let i = 0; !isRare() && i < 40; i++) {
    // Everybody finds others.
    game.world.world.change(() => numbers['Uid']!++);
    await game.open('ShopView', ARTS);
  }
  game.tap('btnRefresh');
  await game.settle();
  // The question is in front and no refresh has been sent yet.
  expect([game.front, game.sent(134).length]).toEqual(['ConfirmWin', 0]);
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
  expect([game.sent(134).length, game.text('btnRefresh')]).toEqual([1, '5刷新']);
  // The money is untouched, since this refresh was a free one.
  expect(numbers['RealYuanBao']).toBe(5000);
});

test('a refresh costs what it says, also after a look into another shop', async () => {
  const game = await start(), { numbers } = game.world.state.role;
  // Puts the shop where the next refresh costs something: 40, which takes 5000 down to 4960 below.
  Object.assign(shelvesOf(game.world.player, DAILY), { free: 1, refreshed: 1 });
  await game.open('ShopView', DAILY);
  // The other shop brings its own page into the model. After it is closed the price has to be that
  // of the daily shop again.
  await game.open('OreShopView', 1021);
  Vclose('OreShopView');
  await game.settle();
  game.tap('btnRefresh');
  await game.settle();
  // Something rare would go.
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
  expect(game.text()).toContain('是否花费40进行刷新');
  Vmgr.getView('ConfirmBuyUseMonWin')!.btns[1]!.raise('tap');
  await game.settle();
  expect(numbers['RealYuanBao']).toBe(4960);
  // The page of the other one may come when it is closed already: the first tap brings the own one back.
  ShopCtrl.ins().sendMainUiMsg(1021);
  for (let i = 0; i < 2; i++) {
    await game.settle();
    game.tap('btnRefresh');
  }
  await game.settle();
  // Either question will do, as it depends on the goods now on the shelves which one comes first.
  expect(game.front).toMatch(/^Confirm/);
});

test('when its time has come the shop asks once, and is filled again', async () => {
  const game = await start();
  await game.open('ShopView', DAILY);
  // Buys both that are there, so that the refill shows as a change from 0 to 2.
  await buy(game, ({ idx }) => idx === 2, 1);
  expect(shown().find(({ idx }) => idx === 2)!.leftbuy_cnt).toBe(0);
  const left = pageTold(game.world.player, DAILY).free_refreshtime!, before = game.sent(133).length;
  // Stops 3 short of the refresh; the 6000 ms that pass below then carry the open window across
  // it.
  game.world.world.turnOn(left - 3);
  await game.open('ShopView', DAILY);
  await game.pass(6000);
  // One request comes from opening the window and one from the time running out. A third would
  // mean that it asks repeatedly.
  expect([game.sent(133).length - before, shown().find(({ idx }) => idx === 2)!.leftbuy_cnt]).toEqual([2, 2]);
});

test('what is ticked is bought with the refresh', async () => {
  const game = await start(), { numbers } = game.world.state.role;
  game.world.world.change(() => (game.world.state.shopWishes = { hero: 0, ticked: [1, 2], isOn: true }));
  await game.open('ShopView', DAILY);
  game.tap('btnRefresh');
  await game.settle();
  // The question comes only when something rare is on the shelves, so it is answered only if it is
  // there.
  if (game.front === 'ConfirmWin') Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
  // Three at 72_000 and two at 80_000 make 376_000, which leaves 4_624_000.
  expect([numbers['Cash'], game.front]).toEqual([5_000_000 - 3 * 72_000 - 2 * 80_000, 'RewardView']);
});

test('what is ticked faster than the server answers is ticked; who does not answer the question before it has ticked nothing', async () => {
  const game = await start(), box = () => view().ui.cbxQuick.selected;
  await game.open('ShopView', DAILY);
  game.tap('cbxQuick');
  await game.settle();
  // Closing the question without an answer has to leave both the box and the model unticked.
  Vclose('ConfirmWin');
  await game.settle();
  expect([box(), ShopModel.ins().quickBuy]).toEqual([false, false]);
  game.tap('btnSetting');
  await game.settle();
  // No waiting between the taps. Each one sends the whole list, so a row that started from an old
  // list would drop the ticks before it; [1, 2, 3] shows that none is lost.
  for (const row of [0, 1, 2]) game.row('list', row).tap('cbxBuy');
  await game.settle();
  expect([game.row('list', 0).part('cbxBuy').selected, game.world.state.shopWishes.ticked]).toEqual([true, [1, 2, 3]]);
});

test('whoever has won all steps and stars can buy all that waits for them', async () => {
  const { world: { player } } = await start(), { trial, chapters } = player.state;
  trial.best = Object.keys(Conf.EndlessFightStepCnf).length;
  // Gives every section of every chapter in the config its three stars.
  for (const [chapter, sections] of Object.entries(Conf.JingjieFightSectionCnf)) {
    chapters.won[Number(chapter)] = Object.values(sections).map(() => ({ stars: [1, 1, 1], fights: [] }));
  }
  // `|| []` makes `flatMap` drop goods without a condition, so only those still waiting for the
  // player would be left over.
  for (const shop of [1019, 1020]) expect(pageTold(player, shop).ilist!.flatMap(({ buy_condtips }) => buy_condtips || [])).toEqual([]);
});

test('how far the player is stands there also where he has not looked since he came', async () => {
  // Two of the three stars are won, which is the 2 in the line expected below.
  const chapters = { won: { 1: [{ stars: [1, 1, 0], fights: [] }] } };
  const game = await start({}, { tower: { lv: { 5: 15 } }, arena: { wins: 7 }, chapters });
  const lineOf = async (shop: number) => {
    await game.open('ShopView', shop);
    return game.text('lblStage');
  };
  expect([await lineOf(1018), await lineOf(1019)]).toEqual(['当前竞技场胜场数：7', '当前无上剑域总星数：2']);
});

test('the shop of a guild closes to who is put out of it', async () => {
  const game = await start({ ClubId: 900 }), { world, player } = game.world;
  await game.open('ShopView', 1002);
  // Happens while the window stands at the shop of the guild, so it has to move to the daily shop
  // without a tap.
  world.change(() => setNumber(player, 'ClubId', 0));
  await game.settle();
  expect([ShopModel.ins().curShopId, ShopModel.checkShopOpen(1002)]).toEqual([DAILY, false]);
});

test('the good that a player waits for stays in sight, until he lets it go', async () => {
  const game = await start({ ClubId: 900 });
  await game.open('ShopView', 1002);
  // Taps the same row at each call: the first time it sets the wish to 2, the second time it takes
  // it back to 0.
  const turn = async () => {
    game.tap('btnWish');
    await game.settle();
    game.row('list', 1).tap('btnWish');
    await game.settle();
    Vclose('ShopLockShoping');
    await game.settle();
    return [game.shows('comWish'), game.text('btnWish'), game.world.state.shops[1002]!.wish];
  };
  expect([await turn(), await turn()]).toEqual([[true, '更换心愿', 2], [false, '选择心愿', 0]]);
});

test('a look into another shop leaves the good that a player waits for to be chosen among those of his own', async () => {
  const game = await start({ ClubId: 900 });
  await game.open('ShopView', 1002);
  game.tap('btnWish');
  await game.settle();
  const before = game.text('list');
  await game.open('OreShopView', 1021);
  // Closing brings the window below to the front again, and its `broughtBack` asks for the page of
  // its own shop.
  Vclose('OreShopView');
  await game.settle();
  expect([game.front, game.text('list')]).toEqual(['ShopLockShoping', before]);
  game.row('list', 1).tap('btnWish');
  await game.settle();
  // The wish is stored in shop 1002 and nothing was refused, so the tap went to the player's own
  // shop and not to 1021.
  expect([game.told, game.world.state.shops[1002]!.wish]).toEqual([[], 2]);
});

test('whatever is tapped leads back to the shops', async () => {
  const game = await start({ Vip: 15 }, { bag: { items: [{ Id: 1, ItemNo: 10112, Amount: 500 }], lastId: 1 } });
  // `btnBuy` has to be among what was tapped, so a run that found no goods to buy would fail too.
  for (const shop of [DAILY, ARTS, 1016]) expect(await tapAll(game, 'ShopView', shop)).toContain('btnBuy');
});
