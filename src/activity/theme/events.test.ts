/*
 * Plays theme events from the player's side. Most tests start a game with `play`, then change its
 * world by an order, a purchase or a direct write, and read the outcome in three places: the texts
 * on the screen, the questions that were sent and the state that the world keeps. A change and its
 * outcome are apart in time, so `settle` or `pass` stands between a tap or purchase and the
 * reading. The last two tests start no game and hand data straight to a model.
 */
import { expect, test, vi } from 'vitest';
import { tabsOf } from '../../../sandbox/activity/theme';
import { charge } from '../../../sandbox/shop/orders';
import { did } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { Conf } from '../../framework/config/Conf';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { ItemGetWayJump } from '../../bag/ways/ItemGetWayJump';
import { CommonIconsHelp } from '../../main/icons/CommonIconsHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { LinkThemeActivityModel } from './LinkThemeActivityModel';
import { ThemeActHelper } from './ThemeActHelper';
import { ThemeActivity2Model } from './ThemeActivity2Model';
import { ThemeActivityModel } from './ThemeActivityModel';
import type { ThemeActivityView } from './ThemeActivityView';

const ICONS = [61, 110, 62];
const grown = { role: { numbers: { Grade: 60 } } };
const icons = () => ICONS.filter((id) => CommonIconsHelp.getIconIsOpen(CommonIconsHelp.getCnf(id)!));
/**
 * Looked up anew at each call, since a window can close in between. The cast hides that nothing
 * comes back then, and the first test counts on exactly that `undefined`.
 */
const openView = () => Vmgr.getView('ThemeActivityView') as ThemeActivityView;
const titles = (view = openView()) => view.ui.tabs.rows.items.map((tab) => (tab as { title: string }).title);
/**
 * Paid in the world itself, with no tap in a window. The purchase with id 2 counts 300 towards the
 * recharge goals, which is why it fills the goal of 60 and that of 300 at once.
 */
const buy = (game: Game, id: number) => game.world.world.change(() => void charge(game.world.player, id));

test('each icon leads to its own tabs; a tab that nobody knows is not offered, and at the end all of it goes', async () => {
  const game = await play(grown);
  expect(icons()).toEqual(ICONS);
  await game.order('event odd');
  // Tabs named in the fourth argument are shown alone. The second opening names none, so the
  // window takes those behind the button to which the tab of activity 102 belongs, and the first
  // set is gone from the bar.
  await game.open('ThemeActivityView', 0, 0, false, ThemeActivityModel.ins().enterActList[1]);
  expect(titles()).toContain('沧海寻珠');
  expect(titles()).not.toContain('累计充值');
  await game.open('ThemeActivityView', 102, 1);
  expect([titles().includes('沧海寻珠'), openView().ui.comTopView.title]).toEqual([false, '累计充值']);
  await game.order('event end');
  expect([openView(), icons()]).toEqual([undefined, [62]]);
});

test('who is led to tabs that are gone hears it once', async () => {
  const game = await play(grown);
  // No tab has the number 9999, so `build` finds nothing, says so and closes the window. `open`
  // then stops before it listens for further changes, which keeps the message from coming twice.
  Vopen('ThemeActivityView', 0, 0, false, [9999]);
  await game.settle();
  expect([game.front, game.told]).toEqual(['AirShipView', ['活动未开启']]);
});

test('the ends of the bar say that there are more tabs and what waits in them, and a tap brings that there', async () => {
  const game = await play(grown), { tabs, btnBefore, btnBehind } = (await game.open('ThemeActivityView')).ui;
  const items = tabs.rows.items as { redArr: number[] }[], waits = vi.spyOn(RedPointModel.ins(), 'checkArrRP');
  // Compared by identity: just the array of the last tab counts as red, even if another tab has
  // the same numbers in its own.
  waits.mockImplementation((reds) => reds === items.at(-1)!.redArr);
  RedPointModel.ins().postServerRPUpdate();
  await game.settle();
  // With the bar at its start the place before it works out as -1, where there is no tab, so
  // nothing leads backwards.
  expect([btnBefore.visible, btnBehind.visible, btnBehind.red]).toEqual([false, true, true]);
  game.tap('btnBehind');
  await game.pass(500);
  // At the end no tab is left behind the bar, so the button back takes over. It is not red,
  // because the one red tab is now in sight.
  expect([btnBefore.visible, btnBefore.red, btnBehind.visible, tabs.scrollX > 0]).toEqual([true, false, false, true]);
});

test('the help button of a tab leads to rules, and each text in them has its title', async () => {
  const game = await play(grown), families = [ThemeActivityModel.ins(), ThemeActivity2Model.ins(), LinkThemeActivityModel.ins()];
  // The place in `families` plus 1 is the number of the family, so their order matters. A tab
  // without a help text gives an empty array, which `flatMap` drops.
  const helpOf = () => families.flatMap((model, i) => tabsOf(game.world.world, i + 1)
    .flatMap(({ act_type, actsub_type }) => model.getThemeActivityViewByType(act_type, actsub_type)?.HelpId || []));
  const rules = helpOf();
  await game.order('event next');
  rules.push(...helpOf());
  // Without a least number the next check would also pass on an empty list.
  expect(rules.length).toBeGreaterThan(40);
  // A text with titles splits into pairs: 'A#T#B' gives 2 parts and passes. A rule that does not
  // exist becomes one empty part, an odd count, and is reported as well.
  expect(rules.filter((rule) => (Conf.RuleData[rule]?.RuleDesc ?? '').split('#T#').length % 2)).toEqual([]);
});

test('the next event comes into the open window, and its number stands in each question', async () => {
  const game = await play(grown);
  await game.open('ThemeActivityView', 102, 1);
  await game.order('event next');
  expect(game.sent(803).map(({ themeact_no }) => themeact_no)).toEqual([1, 2]);
});

test('what is reached with the tab open comes to the top and can be taken, once', async () => {
  const game = await play(grown), first = () => new Seen(openView()).row('list', 0);
  await game.open('ThemeActivityView', 102, 1);
  expect(first().text('labCount')).toBe('0/60');
  buy(game, 2);
  await game.settle();
  Vclose('VipUpgradePanel');
  await game.settle();
  expect([first().text('labCount'), openView().ui.tabs.rowAt(0)!.part('imgRed')!.visible]).toEqual(['60/60', true]);
  first().tap('btnTake');
  // The second tap comes before anything has settled, so it meets the row as it was. Still one
  // question may go out, and the world may note goal 1 once.
  first().tap('btnTake');
  await game.settle();
  expect(game.sent(804)).toHaveLength(1);
  // The goal of 60 has left the top once taken, and the next one is already full from the same
  // purchase.
  expect(first().text('labCount')).toBe('300/300');
  const { own } = game.world.state.events[1]!;
  expect(Object.values(own)).toContainEqual({ taken: [1] });
});

test('a tab to which a way leads back tells what was done since', async () => {
  const game = await play(grown), { world, player } = game.world;
  await game.open('ThemeActivityView', 118, 1);
  world.change(() => did(player, 'win', 3));
  // Same tab, same panel: nothing is built or chosen again, so the new count shows only because
  // `open` calls `renew` on a panel that was there before.
  await game.open('ThemeActivityView', 118, 1);
  expect(new Seen(openView()).text()).toContain('3/30');
});

test('what was reached and not taken comes by mail when the next event begins', async () => {
  const game = await play(grown);
  await game.open('ThemeActivityView', 102, 1);
  buy(game, 2);
  await game.order('event next');
  expect(game.world.state.mail.letters.map(({ title }) => title)).toContain('累计充值');
});

test('an event that nobody follows pays what was reached when it ends, once', async () => {
  const game = await play(grown), letters = () => game.world.state.mail.letters.filter(({ title }) => title === '累计充值').length;
  await game.open('ThemeActivityView2', 1002, 1);
  buy(game, 2);
  await game.order('event end 2');
  expect(letters()).toBe(1);
  // Over a minute more must not bring a second letter for the same goal.
  await game.pass(61_000);
  expect(letters()).toBe(1);
});

// After an end the player is back at the main view; after a change of events the window stays, and
// just the purchase on top of it closes.
test.each([
  ['event end', 110, 'btnAdd', 'LuckBagConfirmBuyWin', 'AirShipView'], ['event end', 138, 'btnBuy', 'HeroOrderBuyWin', 'AirShipView'],
  ['event next', 110, 'btnAdd', 'LuckBagConfirmBuyWin', 'ThemeActivityView'],
])('the purchases of an event go with it (%s, tab %i)', async (order, kind, button, popup, after) => {
  const game = await play(grown);
  await game.open('ThemeActivityView', kind, 1);
  new Seen(openView().getCurPanel()!).tap(button);
  await game.settle();
  expect(game.front).toBe(popup);
  await game.order(order);
  expect(game.front).toBe(after);
});

test('who asks for a tab in the moment in which its event ends hears that it is over', async () => {
  const game = await play(grown);
  // Only the flag in the world is set, so the window still has its tabs and opens. The message
  // therefore differs from the one for tabs that are not there.
  game.world.world.change(() => void (game.world.world.state.themes[1]!.isOver = true));
  await game.open('ThemeActivityView', 102, 1);
  expect(game.told).toEqual(['活动已结束']);
});

test('who has taken the free gift of one event sees no red point there for that of another', async () => {
  const game = await play(grown);
  const isRed = (view: ThemeActivityView) => {
    const place = view.ui.tabs.rows.items.findIndex((tab) => (tab as { title: string }).title === '每日特惠');
    return RedPointModel.ins().checkArrRP((view.ui.tabs.rows.at(place) as { redArr: number[] }).redArr);
  };
  await game.open('ThemeActivityView', 101, 1);
  expect(isRed(openView())).toBe(true);
  buy(game, 3140);
  await game.settle();
  expect(isRed(openView())).toBe(false);
  expect(isRed(await game.open('ThemeActivityView2', 1001, 1))).toBe(true);
});

test('what was paid for comes into a full bag too', async () => {
  const items = Array.from({ length: 501 }, (_, i) => ({ Id: i + 1, ItemNo: 10001, Amount: 999_999_999 }));
  const game = await play({ ...grown, bag: { items, lastId: items.length } });
  for (const id of [3141, 3176]) buy(game, id);
  await game.settle();
  expect(game.world.state.bag.items.length).toBeGreaterThan(items.length);
});

test('a new day brings new purchases to an open tab', async () => {
  const game = await play(grown);
  await game.open('ThemeActivityView', 110, 1);
  const board = () => new Seen(openView().getCurPanel()!.part<any>('board')), before = board().text('labBuy');
  game.world.world.change(() => void Object.assign(game.world.state.events[1]!.own[1101] as object, { bought: 5 }));
  await game.open('ThemeActivityView', 102, 1);
  await game.open('ThemeActivityView', 110, 1);
  // Proves that the 5 purchases reached the label; otherwise the last check would hold even if
  // midnight changed nothing. Going to another tab and back makes the panel read them.
  expect(board().text('labBuy')).not.toBe(before);
  await game.order('clock 00:00:05');
  GameSceneModel.ins().dispatch('EVENT_ZERO_HOUR');
  await game.settle();
  expect(board().text('labBuy')).toBe(before);
});

test('the event of the first weeks runs beside it with a window and numbers of its own', async () => {
  const game = await play(grown);
  Vopen('ThemeActivitypJumpView');
  await game.settle();
  expect(game.front).toBe('ThemeActivityView2');
  await game.open('ThemeActivityView2', 1002, 1);
  // Tab 1021 exists in the other event too, so the event's number has to tell them apart.
  expect(game.sent(803).at(-1)).toEqual({ themeact_no: 1001, tab_no: 1021 });
  buy(game, 2);
  await game.settle();
  expect([ThemeActivity2Model.ins().getCumulRechargeInfo()?.total, ThemeActHelper.openTab?.act_type]).toEqual([300, 1002]);
  await game.open('ThemeActivityView', 102, 1);
  expect(ThemeActHelper.openTab?.act_type).toBe(102);
  // `openTab` is shared by both families. When the front window closes, the one beneath becomes
  // visible, sees a tab of the other family there and chooses its own again.
  Vmgr.close(openView());
  await game.settle();
  expect(ThemeActHelper.openTab?.act_type).toBe(1002);
});

test.each([
  [2, 117, 'ThemeActivityView2', 1017, 'btnThrow', 4751], [2, 138, 'NuviThemeActMainView', 2052, 'btnTake', 2035],
  [1, 121, 'NuviThemeActMainView', 2021, 'btnBuy', 1114],
] as const)('in event %i page %i is about its own again once %s has closed over it', async (event, kind, window, other, button, question) => {
  const game = await play(grown, { account: 'rich' });
  if (event > 1) await game.order('event next');
  await game.open('ThemeActivityView', kind, 1);
  // The time left goes down between both readings, so each number of days and what follows it up
  // to the next space is cut out.
  const page = new Seen(openView().getCurPanel()!), told = () => page.text().replace(/\d+天\S*/g, ''), before = told();
  await Vmgr.openNamed(window, [other, 1]);
  await game.settle();
  Vclose(window);
  await game.settle();
  expect(told()).toBe(before);
  // Page 117 has its button on the page itself; the others have it in the second row of their
  // list.
  (kind === 117 ? page : page.row('list', 1)).part(button).raise('tap');
  await game.settle();
  if (game.front === 'CmnBuyView') game.tap('btnBuy');
  await game.settle();
  expect(game.sent(question).map(({ themeact_no }) => themeact_no)).toEqual([event]);
});

test('the clock of a tab goes on where its data came from an earlier time', async () => {
  const game = await play(grown), model = ThemeActivityModel.ins();
  const tell = (act_lefttime: number) => model.refreshThemeDataBack({ act_type: 102, actsub_type: 1, tab_no: 1021, act_lefttime });
  tell(600);
  const end = model.endOf(1021);
  await game.pass(60_000);
  await game.open('ThemeActivityView', 102, 1);
  // 600 seconds at first, or 540 after 60 have passed, mean the same end. Less than 3 seconds of
  // difference is allowed for.
  tell(540);
  expect(Math.abs(model.endOf(1021) - end)).toBeLessThan(3);
});

test('a way leads to the tab that runs, or says that there is none', async () => {
  const game = await play(grown);
  ItemGetWayJump.jumpFun({ Id: 185, Title: '', FuncOpenNo: 1150 });
  await game.settle();
  expect(openView().ui.comTopView.title).toBe('沧海寻珠');
  ItemGetWayJump.jumpFun({ Id: 262, Title: '', FuncOpenNo: 1375 });
  await game.settle();
  expect([game.front, game.sent(1462).at(-1)]).toEqual(['NuviThemeActMainView', { themeact_no: 2001, tab_no: 1363 }]);
  await game.order('event end');
  ThemeActivityModel.ins().showOpenView('cash', '');
  expect(game.told).toEqual(['活动未开启']);
});

// Goals go by `get_type` 1, then 0, then 2, and by number within each. A day listed in `reward`
// goes last. Heroes go by `sort_no`, then by id: 9 is given before 3 with the same `sort_no`, yet
// 3 comes first.
test.each([
  ['goals', { act_type: 103, xfinfo: [[1, 2], [2, 0], [3, 1], [4, 1], [5, 0]].map(([consume_no, get_type]) => ({ consume_no, get_type })) },
    () => ThemeActivityModel.ins().getConsumeGiftList().map(({ consume_no }) => consume_no), [3, 4, 2, 5, 1]],
  ['days', { act_type: 104, loginDay: 3, reward: [1], dinfo: [1, 2, 3, 4, 5].map((day) => ({ day })) },
    () => ThemeActivityModel.ins().getViewDataList().map(({ day }) => day), [2, 3, 4, 5, 1]],
  ['heroes', { act_type: 112, iinfo: [[2, 5], [1, 9], [1, 3]].map(([sort_no, id]) => ({ sort_no, id })) },
    () => ThemeActivityModel.ins().getHeroShopList().map(({ id }) => id), [3, 9, 5]],
])('%s stand in the order in which one wants them', (_, body, shown, order) => {
  ThemeActivityModel.ins().refreshThemeDataBack(body as never);
  expect(shown()).toEqual(order);
});

// It must neither throw nor leave anything in a list that belongs to another type.
test('data of a type that nobody takes changes nothing', () => {
  LinkThemeActivityModel.ins().refreshThemeDataBack({ act_type: 2999 });
  expect(LinkThemeActivityModel.ins().getHeroShopList()).toEqual([]);
});
