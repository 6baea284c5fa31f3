/*
 * Plays the skin sales, the skin shop, the celebration of a new skin, the preview and the book
 * from the player's side. Each test builds its own player with play, opens windows by name, taps
 * named parts and compares what the screen, the world's state and the sent messages show. settle
 * is awaited so that whatever a tap set off is done before the test reads, and pass moves the
 * game's clock on by milliseconds, for countdowns, fades and typed words.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { RoleModel } from '../../role/RoleModel';
import { FashionModel } from './FashionModel';

const DIAMONDS = 2;
/** Old enough to be offered skins. */
const grown = { role: { numbers: { Grade: 60 } } };
/** He has paid before, so his VIP level stays as it is. */
const noble = { role: { numbers: { Grade: 60, Vip: 10, TotalRechargeAmount: 5000 } } };
/**
 * Charges the player directly in the world, past the pay button, so a test can start from the
 * moment the payment arrives.
 */
const pay = async (game: Game, id: number) => {
  game.world.world.change(() => void charge(game.world.player, id));
  await game.settle();
};

test('the sales stand in their order; free diamonds come once; one that is over cannot be paid', async () => {
  const game = await play({ skins: {}, ...grown });
  await game.open('FashionActView');
  const sales = () => game.part('listTab').rows.items.map(({ sell_no }: { sell_no: number }) => sell_no);
  // The clock may have ticked before it is read, so both 00:05:00 and 00:04:59 are accepted.
  expect([sales(), game.text('btnCharge'), game.text('lblTime')]).toEqual([[1, 2], '128元', expect.stringMatching(/^00:0[45]:/)]);
  const before = RoleModel.ins().getMoneyValue(DIAMONDS);
  game.tap('grpFree');
  await game.settle();
  // Only the difference is compared, so the diamonds that the player starts with do not matter.
  expect([RoleModel.ins().getMoneyValue(DIAMONDS) - before, game.shows('grpFree')]).toEqual([50, false]);
  // 300,000 ms are the five minutes that the first sale has left.
  await game.pass(300_000);
  // The list has dropped sale 1 while the page still shows it with its button off, because
  // refreshSales keeps the old _actInfo when it finds no match.
  expect([game.part('btnCharge').enabled, game.text('lblTime'), sales(), game.sent(3517).length]).toEqual([false, '00:00:00', [2], 1]);
  // Row 0 is now sale 2. The tap counts although row 0 was chosen before, since lastIndex went to
  // -1 when sale 1 left the list.
  game.row('listTab', 0).tap();
  await game.settle();
  expect([game.part('btnCharge').enabled, game.text('txtName')]).toEqual([true, '流光琴师·夜宴']);
});

test('the free diamonds of a sale end with it', async () => {
  const game = await play({ skins: {}, ...grown });
  await game.open('FashionActView');
  // Read before the sale ends: without a true here, the false at the end would prove nothing.
  const before = game.shows('grpFree');
  await game.pass(300_000);
  expect([before, game.text('lblTime'), game.shows('grpFree')]).toEqual([true, '00:00:00', false]);
});

test('a bought skin is celebrated in his own words, and the way leads to it', async () => {
  const game = await play({ skins: {}, ...noble });
  await game.open('FashionActView');
  await pay(game, 301);
  expect(game.front).toBe('FashionActivateView');
  // The bubble grows for 300 ms and shows the first of 15 characters; the other 14 follow at 50 ms
  // each, so the sentence is complete after about 1000 ms.
  await game.pass(2000);
  expect([game.text('lblGachaWord'), game.text('txtName')]).toEqual(['你也来看灯？那就一起走一段吧。', '青衣剑客·惊鸿']);
  game.tap('btnJump');
  await game.settle();
  expect([game.front, game.part('list').selectedItem.info.fashion_no, game.text('btnApply')]).toEqual(['HeroIllustrationHeroMainView2', 2, '应 用']);
  game.tap('backBtn');
  await game.settle();
  expect(game.front).toBe('HeroFrameView');
});

test('the skin shop: too little money says so, owns nothing and closes; ten taps pay once', async () => {
  const game = await play({ ...grown, bag: { items: [{ Id: 1, ItemNo: 10120, Amount: 500 }], lastId: 1 } });
  // Taps the price in a row, waits for the question that follows and confirms it. The extra taps
  // come without waiting in between, so they all reach the button before the first one has been
  // dealt with.
  const buy = async (index: number, taps = 1) => {
    game.row('list', index).tap('gpBuy');
    await game.settle();
    game.tap('btnUp1');
    for (let i = 1; i < taps; i++) game.tap('btnUp1');
    await game.settle();
  };
  await game.open('FashionSkinShopView');
  await buy(0);
  expect([game.told.length, game.front, game.world.state.skins.owned]).toEqual([1, 'FashionSkinShopView', []]);
  await buy(1, 10);
  // Eleven confirming taps over both purchases make two messages, and the amount falls once, from
  // 500 to 200.
  expect([game.sent(1556).length, game.front, game.world.state.bag.items[0]!.Amount]).toEqual([2, 'FashionActivateView', 200]);
  // The celebration ignores taps until its bubble has grown, so an earlier tap on the background
  // would leave it open.
  await game.pass(1000);
  game.tap('imgRarityBg');
  await game.settle();
  expect([game.front, game.row('list', 1).shows('groupAlrGet'), game.row('list', 3).text('gpBuy'), game.row('list', 4).text('gpBuy')]).toEqual([
    'FashionSkinShopView', true, '活动获取', '限时出售',
  ]);
});

test('for real money the road of payments takes over', async () => {
  const game = await play({ skins: {}, ...noble });
  await game.open('FashionSkinShopView');
  game.row('list', 2).tap('gpBuy');
  await game.settle();
  expect(game.text('btnUp')).toBe('68元');
  game.tap('btnUp');
  await game.settle();
  expect([game.front, game.world.state.skins.owned]).toEqual(['FashionActivateView', [{ hero: 1002, fashion: 2, end: 0, isNew: true }]]);
});

test('a sale announces itself once a day, with its period; a button leads there', async () => {
  const game = await play({ skins: {}, ...grown, campaign: { won: 40, last: 0, taken: [] } });
  const fronts = [];
  // The second round repeats the login check on the same day and must find no announcement in
  // front.
  for (let i = 0; i < 2; i++) {
    FashionModel.ins().loginCheck();
    await game.settle();
    fronts.push(game.front);
    // Closes the announcement of the first round, or it would still be in front in the second and
    // look like a new one.
    if (game.shows('btnClose')) game.tap('btnClose');
    await game.settle();
  }
  expect(fronts).toEqual(['FashionActPushView', 'AirShipView']);
  // Months count from 0 in Date.UTC, so 2 is March, and the division turns milliseconds into the
  // seconds that the window takes.
  await game.open('FashionActPushView', { frame_id: 1, startTime: Date.UTC(2024, 2, 5) / 1000, endTime: Date.UTC(2024, 2, 12) / 1000 });
  expect(game.text('txtLimitTime')).toBe('限时上架：2024.03.05-03.12');
  game.tap('btnJump');
  await game.settle();
  expect(game.front).toBe('FashionActView');
});

test('the preview hides all but the skin, until a tap; the book lies behind a button', async () => {
  const game = await play({ skins: {}, ...grown, campaign: { won: 40, last: 0, taken: [] } });
  await game.open('FashionActView');
  game.tap('btnPreview');
  // Gives the fade time to finish; halfway through, the alphas would lie between 0 and 1.
  await game.pass(600);
  expect([game.part('grpContent').alpha, game.part('comCloseTips').alpha]).toEqual([0, 1]);
  game.tap('grpContent');
  await game.pass(600);
  game.tap('btnDetail');
  await game.settle();
  expect(game.front).toBe('FashionBookWin');
});

test('from every button the player comes back', async () => {
  const game = await play({ ...grown, campaign: { won: 40, last: 0, taken: [] } });
  expect(await tapAll(game, 'FashionBookWin')).toContain('btnShop');
  expect(await tapAll(game, 'FashionPreView')).toContain('btnWay');
});

test('a new skin lights the way to the book, until the player has looked there', async () => {
  const game = await play({ skins: {}, ...grown, campaign: { won: 40, last: 0, taken: [] } });
  await game.open('HeroView');
  game.row('tabList', 1).tap();
  await game.settle();
  await game.order('give 100001');
  // The dot has to be read before the tap, because visiting the book is what puts it out.
  const lit = game.redDot('btnFashionBook');
  game.tap('btnFashionBook');
  await game.settle();
  game.tap('backBtn');
  await game.settle();
  expect([lit, game.redDot('btnFashionBook')]).toEqual([true, false]);
});
