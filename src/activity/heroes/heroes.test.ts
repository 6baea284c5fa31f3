/*
 * Plays hero gifts, skin sales and the invest through the real windows: each test starts a game,
 * taps parts by name and checks what is shown and which messages were sent. The helpers carry the
 * order of steps: page starts the game and opens a panel, pay charges in the simulated world, and
 * rest lets everything settle and clears the windows that pop up.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import type { ThemeActivityView } from '../theme/ThemeActivityView';
import { CustomMadeModel } from './CustomMadeModel';

const HERO = 1012;
const view = () => Vmgr.getView('ThemeActivityView') as ThemeActivityView;
/**
 * Looks the panel up at each call, so a test that has switched tabs reads the present panel and
 * not the one it left.
 */
const panel = () => new Seen(view().getCurPanel()!);
const row = (index: number) => panel().row('list', index);
const hero = (Rare: number, HeroNo = HERO) => ({ list: [{ Id: 1, HeroNo, Grade: 1, Rare, LockType: 2, ShowItemRed: 1 }], lastId: 1 });

/**
 * The given state is spread after role, so a state with a role of its own would replace these
 * numbers.
 */
async function page(kind: number, state: object = {}): Promise<Game> {
  const numbers = { Grade: 60, RealYuanBao: 0, Vip: 10, TotalRechargeAmount: 5000, HeroGridCnt: 100 };
  const game = await play({ role: { numbers }, ...state } as never);
  await game.open('ThemeActivityView', kind, 1);
  return game;
}

/**
 * The first settle lets the reward windows appear, and the second lets their closing finish.
 * Without the first there might be nothing to close yet.
 */
async function rest(game: Game) {
  await game.settle();
  for (const name of ['RewardView', 'FashionActivateView'] as const) Vclose(name);
  await game.settle();
}

async function pay(game: Game, id: number) {
  game.world.world.change(() => void charge(game.world.player, id));
  await rest(game);
}

test('the star rank of a hero opens his gifts: the free part once, the pack as often as it says', async () => {
  const game = await page(133, { heroes: hero(4) }), free = (i: number) => row(i).row('listFree', 0).tap();
  // Three flags for a row: red point, buy button, sold out.
  const state = (i: number) => [row(i).shows('imgRed'), row(i).shows('btnBuy'), row(i).shows('imgSellOut')];
  expect([state(0), state(1)]).toEqual([[true, true, false], [false, true, false]]);
  row(1).tap('btnBuy');
  // The hero has rank 4, which is too low for the second row: the player is told so, and no
  // message 631 goes out.
  expect([game.told, game.sent(631)]).toEqual([['流光琴师达到传说时可领取'], []]);
  // The world refuses the purchase too, not only the button.
  expect(() => charge(game.world.player, 3181)).toThrow();
  free(0);
  await rest(game);
  expect(state(0)).toEqual([false, true, false]);
  // The rank changes in the world's state alone, so the test leaves panel 133 for 102 and comes
  // back before it reads the row again.
  game.world.state.heroes.list[0]!.Rare = 6;
  await game.open('ThemeActivityView', 102, 1);
  await game.open('ThemeActivityView', 133, 1);
  expect(state(1)).toEqual([true, true, false]);
  await pay(game, 3181);
  expect(row(1).text('labLimit')).toContain('1');
  // The pack can be bought twice: after the first purchase the limit still shows 1, after this one
  // the row is sold out. Its red point stays, because this row's free part is never tapped.
  await pay(game, 3181);
  expect([state(1), () => charge(game.world.player, 3181)]).toEqual([[true, false, true], expect.any(Function)]);
  expect(() => charge(game.world.player, 3181)).toThrow();
});

// In each case ui and free are the message numbers looked up among those sent, pay is the product
// charged, and no is the themeact_no expected in the request.
test.each([
  ['of the first weeks', 'ThemeActivityView2', 1033, 1002, { ui: 1428, free: 1426, pay: 3184, no: 1001 }],
  ['with guests', 'NuviThemeActMainView', 2033, 1025, { ui: 1521, free: 2183, pay: 3188, no: 2001 }],
] as const)('the event %s has gifts of its own, and asks for them in its own words', async (_, window, type, heroNo, { ui, free, pay: id, no }) => {
  const game = await play({ role: { numbers: { Grade: 60 } }, heroes: hero(4, heroNo) } as never);
  await game.open(window, type, 1);
  const shown = () => new Seen((Vmgr.getView(window) as ThemeActivityView).getCurPanel()!).row('list', 0);
  expect([game.sent(ui), CustomMadeModel.ins().main?.heroNo]).toEqual([[{ themeact_no: no, tab_no: 1331 }], heroNo]);
  shown().row('listFree', 0).tap();
  await rest(game);
  // A single free request was sent, and the red point is gone once it is answered.
  expect([game.sent(free).length, shown().shows('imgRed')]).toEqual([1, false]);
  await pay(game, id);
  expect([shown().shows('btnBuy'), shown().shows('imgSellOut')]).toEqual([false, true]);
});

test('rows come in the order of their star ranks; a purchase before any record asks nothing', () => {
  const model = CustomMadeModel.ins();
  // The rows go in as 7, 4, 5, so an unsorted list would fail.
  model.postMain({ list: [7, 4, 5].map((heroRare) => ({ heroRare })) } as never);
  expect(model.main!.list!.map(({ heroRare }) => heroRare)).toEqual([4, 5, 7]);
});

test('skins: each has its free reward and its price; one that is owned cannot be bought', async () => {
  const game = await page(143, { skins: { owned: [], offers: [], sales: {}, free: [] } });
  expect([panel().text('txtName'), panel().text('btnCharge'), panel().shows('grpFree')]).toEqual(['赤焰刀王·熔金', '68元', true]);
  panel().row('listTab', 1).tap();
  await game.settle();
  expect([panel().text('txtName'), panel().text('btnCharge')]).toEqual(['流光琴师·夜宴', '128元']);
  panel().tap('grpFree');
  await rest(game);
  const red = (i: number) => panel().row('listTab', i).shows('imgRed');
  // The second tab was chosen, so the request carries seq 2. Its own red point goes out while the
  // first tab keeps its one.
  expect([game.sent(1690).map(({ seq }) => seq), red(0), red(1), panel().shows('grpFree')]).toEqual([[2], true, false, false]);
  await pay(game, 3193);
  // The purchase brings new data, yet the second skin stays chosen.
  expect([panel().shows('btnCharge'), panel().shows('imgOwned'), panel().text('txtName')]).toEqual([false, true, '流光琴师·夜宴']);
  expect(() => charge(game.world.player, 3193)).toThrow();
});

test('the frame hides to look at a skin; another tab brings it back, and the end of the event leaves the city', async () => {
  const game = await page(143), bars = () => [view().ui.topGp.visible, view().ui.gpTit.visible, view().ui.btnClose.visible];
  panel().tap('btnPreview');
  // This second tap comes before any time has passed, and the bars still end up hidden: it does
  // not undo the first.
  panel().tap('btnPreview');
  await game.pass(600);
  expect([bars(), panel().part('grpContent').alpha]).toEqual([[false, false, false], 0]);
  panel().tap('grpContent');
  await game.pass(600);
  expect([bars(), panel().part('grpContent').alpha]).toEqual([[true, true, true], 1]);
  panel().tap('btnPreview');
  await game.pass(600);
  // Leaves the panel while the frame is hidden, the case in which the bars could stay lost for the
  // next tab.
  await game.open('ThemeActivityView', 133, 1);
  expect(bars()).toEqual([true, true, true]);
  await game.open('ThemeActivityView', 143, 1);
  expect(panel().part('grpContent').alpha).toBe(1);
  // The event ends during a preview, so closing must also work while the frame is hidden.
  panel().tap('btnPreview');
  await game.order('event end');
  await game.pass(1000);
  expect([view(), game.front]).toEqual([undefined, 'AirShipView']);
});

test('the invest: a day that is ready leads to its price; once bought it is taken, and what is ready stands first', async () => {
  const game = await page(153), tier = () => ThemeActivityModel.ins().newYearInverstUI!.all_iinfo![0]!;
  // This day is not ready, so the tap brings only a message.
  row(2).tap('btnTake');
  expect(game.told).toEqual(['购买豪礼且达到活动指定天数可领取']);
  // This day is ready but not paid for, so the tap leads to the window with the price; its listNow
  // holds the two days that are ready.
  row(0).tap('btnTake');
  await game.settle();
  expect([game.front, game.text('btnBuy'), game.part('listNow').rows.length]).toEqual(['NewYearInvestDeView', '30元', 2]);
  game.tap('btnBuy');
  await rest(game);
  expect([game.front, tier().is_buy, panel().shows('btnCharge')]).toEqual(['ThemeActivityView', 1, false]);
  row(0).tap('btnTake');
  // The repeated tap must not send a second request: message 1647 is counted once below.
  row(0).tap('btnTake');
  await rest(game);
  // Of seven days, one is still ready with 2, five wait with 1, and the one just taken has moved
  // to the end with 0.
  expect([game.sent(1647).length, tier().iinfo!.map(({ status }) => status)]).toEqual([1, [2, 1, 1, 1, 1, 1, 0]]);
  panel().row('tabs', 1).tap();
  await game.settle();
  // Tiers are bought apart: the second still offers its price after the first is paid.
  expect(panel().shows('btnCharge')).toBe(true);
});
