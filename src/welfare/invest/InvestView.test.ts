/*
 * Plays the investments through the real window against a sandbox world: buying, taking rewards,
 * lost lines, the change of days and forged messages. Each test gets a new game from `beforeEach`,
 * changes the world through `change`, `buy` or `later`, and then compares what the window shows
 * with what the world's state holds. Balances are read from the world, not from the client, so
 * they prove what was really paid.
 */
import { beforeEach, expect, test } from 'vitest';
import { addUp, drawReward } from '../../../sandbox/bag/rewards';
import { charge } from '../../../sandbox/shop/orders';
import { fundMonths } from '../../../sandbox/welfare/invests';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import type { List } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { MainSocket } from '../../framework/net/MainSocket';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DAY } from '../../framework/util/seconds';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { TaskInfoHelper } from '../task/TaskInfoHelper';
import type { FundTaskItem } from './FundTaskItem';
import type { InvestTab } from './investTabs';
import { PassinvestCtrl } from './PassinvestCtrl';

/**
 * Charge numbers for `charge`: the two monthly funds, then the lower and upper half of the tower.
 */
const GENERAL = 1201, SUPER = 1202, LOW_TOWER = 1203, HIGH_TOWER = 1204;
/** Together they bring the super monthly card. */
const CARD = [3, 2];

let game: Game;
beforeEach(async () => {
  game = await play({ role: { numbers: { Grade: 34, RealYuanBao: 0 } }, tower: { lv: { 5: 45 } } });
  await change(() => void fundMonths.jump(game.world.world, 'month'));
});

/**
 * Waits until the game has settled, so that the window has caught up before a test looks at it.
 */
const change = async (what: () => void) => {
  game.world.world.change(what);
  await game.settle();
};
/**
 * The orders are made one after another in a single change. `CARD` has to come before a fund,
 * since a fund is refused without the monthly card.
 */
const buy = (...ids: number[]) => change(() => ids.forEach((id) => void charge(game.world.player, id)));
/**
 * Turns the clock by whole days and then lets a little over a minute of play pass.
 */
const later = async (days: number) => {
  game.world.world.turnOn(days * DAY);
  await game.pass(61_000);
};
const diamonds = () => game.world.state.role.numbers['RealYuanBao']!;
/**
 * Without `viewType` the window chooses the tab itself. 0 is a real view type, that of the 128
 * fund, and not a missing one.
 */
const open = (viewType?: number) => game.open('WelfareView', 2, 11, viewType);
const pane = () => Vmgr.getView('WelfareView')!.getCurPanel()!;
const tabs = () => pane().part<List<InvestTab>>('tabList')!;
const titles = () => tabs().rows.items.map(({ title }) => title);
const isRed = (no: number) => RedPointModel.ins().getServerRP(no);

test('without the monthly card a fund says what is missing; with it the days that have passed are there, and one more each day', async () => {
  await open(0);
  expect([titles(), tabs().selectedItem?.title]).toEqual([['投资达标', '命运投资', '关卡投资', '128投资', '328投资'], '128投资']);
  game.tap('btnBuy');
  expect([game.told, game.text('btnBuy'), game.part('btnBuy').greyed]).toEqual([['尚未购买超级月卡'], '128元', true]);
  // The world refuses the order as well, so the grey button is not the sole barrier.
  expect(() => charge(game.world.player, GENERAL)).toThrow();
  await buy(...CARD);
  expect([game.part('btnBuy').greyed, game.text('labDays')]).toEqual([false, '购买后可立即领取1 天奖励']);
  await later(1);
  expect(game.text('labDays')).toBe('购买后可立即领取2 天奖励');

  await buy(GENERAL);
  const list = game.part<List>('list'), day = (no: number) => (list.rowAt(no - 1) as FundTaskItem).ui;
  // Days count from 1 here, while `rowAt` counts from 0.
  const ready = () => [1, 2, 3].filter((no) => day(no).btnTake.visible && day(no).btnTake.enabled);
  expect([ready(), isRed(11103), day(3).labCount.text]).toEqual([[1, 2], true, expect.stringContaining('后可领取')]);
  const before = diamonds();
  for (const no of [1, 2]) {
    // Three taps go out before any answer is back. Each day may still pay once, which makes 2 *
    // 288 for the two days.
    for (let i = 0; i < 3; i++) day(no).btnTake.raise('tap');
    await game.settle();
  }
  expect([diamonds() - before, ready(), isRed(11103)]).toEqual([2 * 288, [], false]);
  await later(1);
  expect([ready(), isRed(11103)]).toEqual([[3], true]);
});

test('who owns both funds has the gift for it, once, and its part of each day', async () => {
  await buy(...CARD, GENERAL);
  await open(5);
  // Cuts the count of owned funds, such as `(1/2)`, out of the description.
  const gift = () => [game.part('btnGet').enabled, /\(\d\/2\)/.exec(game.text('labDesc'))?.[0]];
  expect([gift(), game.shows('btnDaily')]).toEqual([[false, '(1/2)'], false]);
  await buy(SUPER);
  expect([gift(), isRed(11109)]).toEqual([[true, '(2/2)'], true]);
  // The buttons are fetched once and kept, so they can still be asked after they have been hidden.
  const before = diamonds(), { btnGet, btnDaily } = (pane().part<any>('grpPane').at(0)).ui;
  // Both buttons are pressed three times in turn before an answer comes; 530 is the gift and the
  // day's part together, each paid once.
  for (let i = 0; i < 3; i++) for (const button of [btnGet, btnDaily]) button.raise('tap');
  await game.settle();
  expect([diamonds() - before, btnGet.visible, btnDaily.visible, isRed(11109)]).toEqual([530, false, false, false]);
  await later(1);
  // The gift stays taken on the next day, while the daily part can be had again.
  expect([btnGet.visible, btnDaily.visible]).toEqual([false, true]);
});

test('what a month leaves untaken comes by mail, and the funds can be bought again', async () => {
  await buy(...CARD, GENERAL);
  await open(0);
  expect(game.shows('btnBuy')).toBe(false);
  await later(30);
  // The letter holds other rewards too, so just the diamonds are added up.
  const [letter] = game.world.state.mail.letters, sum = letter!.rewards.filter(({ tagtype }) => tagtype === 'realyuanbao');
  expect([letter!.title, sum.reduce((all, { count }) => all + count, 0), game.shows('btnBuy')]).toEqual(['基金奖励补发', 2880, true]);
});

test('an order that was made before the fund was bought is not lost: it brings its diamonds', async () => {
  const { goods } = game.world.world.rules, before = () => game.world.state.invests.funds[4];
  await buy(...CARD, GENERAL);
  const had = diamonds(), first = before();
  // Delivers the goods directly, without the check in `charge` that throws two lines below. That
  // is how an older order arrives once the fund is already owned: it pays 1280 diamonds and leaves
  // the fund as it was.
  await change(() => goods[GENERAL]!.deliver(game.world.player, ''));
  expect([diamonds() - had, before()]).toEqual([1280, first]);
  expect(() => charge(game.world.player, GENERAL)).toThrow();
});

test('the line drops between payment and delivery, and between a press and its answer: nothing is lost, nor had twice', async () => {
  // Puts the line up again, gives the client eight seconds to return, and opens the window anew.
  const { world } = game, comeBack = async () => {
    world.lineIs = 'up';
    await game.pass(8000);
    await open(0);
  };
  await buy(...CARD);
  await open(0);
  // The line is cut before the payment, so the client has to learn of the fund after its return.
  world.cut();
  world.world.change(() => void charge(world.player, GENERAL));
  await comeBack();
  // A function, because the rows have to be looked up again after the window was reopened.
  const first = () => (game.part<List>('list').rowAt(0) as FundTaskItem).ui;
  expect(first().btnTake.enabled).toBe(true);
  const before = diamonds();
  first().btnTake.raise('tap');
  // Waits for the world to pay and then cuts the line at once. After the return the 288 diamonds
  // must be there a single time and the button gone.
  await until(() => diamonds() > before);
  world.cut();
  await comeBack();
  expect([diamonds() - before, first().btnTake.visible]).toEqual([288, false]);
});

test('the tower pays who has invested for the floors that he has won; the upper half waits', async () => {
  await open(7);
  // Floors count from 0 here, unlike the days in the first test.
  const list = game.part<List>('list'), floor = (no: number) => (list.rowAt(no) as FundTaskItem).ui;
  expect([floor(0).btnTake.enabled, game.text('btnBuy')]).toEqual([false, '68元']);
  // The upper half can't be bought yet, even by an order that goes past the window.
  expect(() => charge(game.world.player, HIGH_TOWER)).toThrow();
  await buy(LOW_TOWER);
  expect([0, 1, 2].map((no) => floor(no).btnTake.enabled)).toEqual([true, true, false]);
  const before = diamonds();
  for (let i = 0; i < 3; i++) floor(0).btnTake.raise('tap');
  await game.settle();
  // The red point stays on, because the second floor is still waiting to be taken.
  expect([diamonds() - before, floor(0).btnTake.visible, isRed(11105)]).toEqual([180, false, true]);
});

test('it opens where something waits, else where something can be bought; a tab goes with its offer', async () => {
  await buy(...CARD, SUPER);
  // No view type is given, so `chooseViewType` decides: the super fund is bought and has something
  // to take.
  await open();
  expect(tabs().selectedItem?.title).toBe('328投资');
  // Ends the super fund. Its tab was at index 4, and of the four tabs left the last one, index 3,
  // is selected instead.
  await change(() => game.world.player.push(4327, { record: { invest_type: 5, act_state: 2 } }));
  expect([titles(), tabs().selectedItem?.title]).toEqual([['投资达标', '命运投资', '关卡投资', '128投资'], '128投资']);
  // The mark is set after the 128 tab was shown, since showing a tab removes it. Here it has to go
  // because the tab itself goes.
  CommonUtils.saveCheckBState('_NewFunRPINVEST4', true);
  await change(() => game.world.player.push(4327, { record: { invest_type: 4, act_state: 1, is_get: 2 } }));
  expect([titles(), CommonUtils.getCheckBState('_NewFunRPINVEST4')]).toEqual([['投资达标', '命运投资', '关卡投资'], false]);
});

test('a client that lies gets nothing', async () => {
  await buy(...CARD);
  // Everything that a lie could change, as one text to compare before and after.
  const owned = () => JSON.stringify([game.world.state.role.numbers, game.world.state.invests, game.world.state.towerInvest]);
  const before = owned();
  // Collects the code of each refusal. An accepted message would add 0 and so fail the comparison.
  const refused: number[] = [], no = (code: number) => void refused.push(code), line = MainSocket.ins;
  for (const [id, body] of [
    [4328, {}], [4329, {}], [4332, { id: 1, floor: 10 }], [121, { id: 30001, lv: 1, type: 30 }],
    [631, { ChongZhiId: GENERAL, extraData: '' }],
  ] as const) line.sendMsg(id, body as any, () => refused.push(0), no);
  await game.settle();
  expect([refused, owned()]).toEqual([[8102, 8102, 8102, 2106, 203], before]);
});

test('ten minutes in the window over the new day ask a handful of questions', async () => {
  await open(0);
  // By then the login has told what it has to tell.
  await game.pass(60_000);
  // Only messages with these numbers are counted; whatever else the client sends in the ten
  // minutes is left out.
  const { sent } = game.world, before = sent.length, own = new Set([4325, 4326, 4330, 122, 399]);
  game.world.world.turnOn(DAY);
  await game.pass(600_000);
  // One question of each kind, in this order. A timer that asked repeatedly would make the list
  // longer.
  expect(sent.slice(before).filter(({ id }) => own.has(id)).map(({ id }) => id)).toEqual([399, 4326, 122]);
});

test('the player hears of the gift that waits after the login, once a day', async () => {
  game = await play({ role: { numbers: { Grade: 34 } }, invests: { month: -1, funds: { 4: -1, 5: -1 } } });
  await game.pass(60_000);
  expect(game.front).toBe('ConfirmWin');
  // The second button of the dialog leads to the welfare window.
  ConfirmWin.ins()!.btns[1]!.raise('tap');
  await game.settle();
  const before = game.front;
  // Asks for the dialog a second time on the same day. The welfare window has to stay in front.
  PassinvestCtrl.ins().fundReachDialog();
  await game.settle();
  expect([before, game.front]).toEqual(['WelfareView', 'WelfareView']);
});

test('a fund brings in all what it shows before', () => {
  const sumOf = (nos: readonly number[]) =>
    Object.fromEntries(addUp(nos.flatMap(drawReward)).map(({ tagtype, no, count }) => [no ?? tagtype, count]));
  for (const { RewardNo, ShowRewardNo, TaskSpecial } of Object.values(Conf.FundMonthCnfData)) {
    // The type of the first special task leads to all days of the fund.
    const days = TaskInfoHelper.getTaskInfoByTypeConf(Conf.TaskInfo[TaskSpecial[0]!]!.TaskType)!;
    const all = sumOf(Object.values(days).map(({ Rewards }) => Rewards));
    // The shown reward must match the sum of the days in everything, the other reward number just
    // in its diamonds.
    expect([sumOf([ShowRewardNo]), sumOf([RewardNo])['realyuanbao']]).toEqual([all, all['realyuanbao']]);
  }
});

test('every button of the window leads somewhere and back', async () => {
  // With one fund bought and the other not, the walk meets both kinds of tab.
  await buy(...CARD, GENERAL);
  expect(await tapAll(game, 'WelfareView', 2, 11, 0)).toContain('InvestTabItem');
});
