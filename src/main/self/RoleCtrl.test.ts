/*
 * Plays the client against a sandbox server and checks what the player would see: purchases and
 * their limits, coupons, titles, bans and friendly fights. `beforeEach` starts a fresh game at
 * level 30 with 100 cash. A test then changes the world, pushes a message or calls `RoleCtrl`;
 * where an answer has to travel, it waits with `settle` before it looks at the model, the orders
 * or the window's text.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { drawReward, giveRewards } from '../../../sandbox/bag/rewards';
import { tables } from '../../../sandbox/data';
import { gain, setNumber, setText } from '../../../sandbox/role/role';
import { type Game, play } from '../../../tests/kit/play';
import { frames, host, http, time } from '../../engine';
import { AppVars } from '../../framework/util/AppVars';
import { Toast } from '../../ui/toast/Toast';
import { NativeJSBridge } from '../../login/host/NativeJSBridge';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleCtrl } from './RoleCtrl';
import { RoleModel } from '../../role/RoleModel';

let game: Game;
let asked: string[];

beforeEach(async () => {
  // `enterShell` leaves this on the page, which outlives a test; the next one would run as if in a
  // shell.
  delete host.page['nativeShell'];
  game = await play({ role: { numbers: { Grade: 30, Cash: 100, RealYuanBao: 0 } } });
  // The test with a minor sets `fcmMode` to 1, so it is put back here.
  Object.assign(AppVars, { fcmMode: 0, loginAPI: 'http://web/' });
  asked = [];
  const { send } = http;
  http.send = (url, options) => {
    asked.push(url);
    return send(url, options);
  };
});

/**
 * A function, because `game` is new for each test.
 */
const orders = () => game.world.state.orders;

/** The player's host takes the money, as the sandbox's shop does. */
async function payLatest() {
  // Pays the last order made, so there must be one; with an empty list this line throws.
  await http.text(`http://web/payment/paid?&account=tester&cpOrderId=${orders().at(-1)!.id}`);
  await game.settle();
}

/** In a shell the web service makes the orders. */
function enterShell() {
  const calls: string[] = [];
  host.page['nativeShell'] = { call: (name: string) => calls.push(name) };
  return calls;
}

test('level, money and name follow the server', async () => {
  const { world } = game;
  world.world.change(() => {
    gain(world.player, 'Cash', 50);
    setNumber(world.player, 'Grade', 31);
    setText(world.player, 'Name', '|C=1&T=假|');
  });
  await game.settle();
  const model = RoleModel.ins();
  // 100 + 50 makes 150, and a name that looks like text markup arrives unchanged.
  expect([model.lv, model.getMoneyValue(0), model.getAttrValue(RoleAttr.Name)]).toEqual([31, 150, '|C=1&T=假|']);
});

test('ten fast calls of a purchase make one order, and the goods come when it is paid', async () => {
  const calls = enterShell();
  const toast = vi.spyOn(Toast, 'popTip');
  const bought = vi.fn();
  RoleModel.ins().onEv('CHONGZHI', bought, {});
  for (let i = 0; i < 10; i++) RoleCtrl.ins().pay(2);
  await game.settle();
  // Ten toasts for ten calls, but a single order and a single `sdkPay`.
  expect([orders().length, toast.mock.calls.length, calls.filter((name) => name === 'sdkPay').length]).toEqual([1, 10, 1]);
  // Making the order gives nothing yet; event and money wait for `payLatest`.
  expect([bought.mock.calls, RoleModel.ins().getMoneyValue(2)]).toEqual([[], 0]);
  await payLatest();
  expect([bought.mock.calls, RoleModel.ins().getMoneyValue(2)]).toEqual([[[2]], 300]);
  // After a second the same purchase is let through again and makes a second order.
  await game.pass(1000);
  RoleCtrl.ins().pay(2);
  await game.settle();
  expect(orders().length).toBe(2);
});

test('on a page too; there a developer gets the goods without paying', async () => {
  const sell = vi.fn();
  host.page['showRecharge'] = sell;
  for (let i = 0; i < 10; i++) RoleCtrl.ins().pay(102);
  await game.settle();
  expect(sell.mock.calls).toMatchObject([[2, { extra: 'chongZhiId:102' }]]);
  // No `payLatest` here, and still the 300 are there.
  expect([orders().length, RoleModel.ins().getMoneyValue(2)]).toEqual([1, 300]);
});

test('a minor may spend up to the limit, and is told why not more', async () => {
  enterShell();
  Object.assign(AppVars, { fcmMode: 1, age: 12 });
  const model = RoleModel.ins();
  model.fcmData = { ...model.fcmData, today_chongzhi: 20, month_chongzhi: 20 };
  // With 20 spent today, 30 reaches the daily limit of 50 exactly and passes; 31 makes 51 and
  // fails.
  const allowed = [30, 31].map((price) => RoleCtrl.ins().parsePay(price));
  expect(allowed).toEqual([true, false]);
  await game.settle();
  expect([game.front, game.text('labText')]).toEqual(['ConfirmWin', expect.stringContaining('每日充值累计不得超过50元')]);
  // Today is cleared so that the monthly limit of 200 decides; with 195 spent, the purchase is
  // refused and no order appears.
  model.fcmData = { ...model.fcmData, today_chongzhi: 0, month_chongzhi: 195 };
  RoleCtrl.ins().pay(1);
  await game.settle();
  expect([game.text('labText'), orders()]).toEqual([expect.stringContaining('每月充值累计不得超过200元'), []]);
});

test('who has as many coupons as a purchase costs is asked whether to use them; a noble pack brings enough', async () => {
  enterShell();
  const { world } = game;
  const isAsked = async (id: number) => {
    RoleCtrl.ins().pay(id);
    await game.settle();
    return game.shows('btnCoupon');
  };
  world.world.change(() => giveRewards(world.player, drawReward(tables.VipLvl[11]!.gift)));
  await game.settle();
  // The 2 must come last: its question stays open, and the tap below answers it.
  expect([await isAsked(102), await isAsked(3), await isAsked(2)]).toEqual([false, false, true]);
  expect(game.text('labText')).toContain('27张');
  game.tap('btnCoupon');
  await game.settle();
  const coupons = world.state.bag.items.find(({ ItemNo }) => ItemNo === 10062)?.Amount;
  // The dialog speaks of 27 coupons and 3 are left, so there were 30 before.
  expect([RoleModel.ins().getMoneyValue(2), coupons, game.shows('btnCoupon')]).toEqual([300, 3, false]);
});

test('one title, or two with the privilege: a tap puts it on or takes it off', () => {
  const model = RoleModel.ins();
  // Without the privilege a new title replaces the worn one. With it, 7 fills an empty place, [5,
  // 0] to [5, 7], and replaces the first when both are taken, [5, 6] to [7, 6].
  const cases: [worn: [number, number], tapped: number, two: number, sent: [number, number]][] = [
    [[0, 0], 5, 0, [5, 0]], [[5, 0], 5, 0, [0, 0]], [[5, 0], 6, 0, [6, 0]],
    [[5, 6], 5, 1, [0, 6]], [[5, 6], 6, 1, [5, 0]], [[5, 6], 7, 1, [7, 6]],
    [[5, 0], 5, 1, [0, 0]], [[5, 0], 7, 1, [5, 7]], [[0, 6], 6, 1, [0, 0]], [[0, 6], 7, 1, [7, 6]], [[0, 0], 7, 1, [7, 0]],
  ];
  for (const [[first, second], tapped, two, sent] of cases) {
    model.setAttrValue(RoleAttr.Title, first);
    model.setAttrValue(RoleAttr.Title2, second);
    model.setAttrValue(RoleAttr.PrivilegeTitle, two);
    // The inputs stand on both sides so that a failure shows which case it was.
    expect([first, second, tapped, RoleCtrl.ins()['titlesWith'](tapped)]).toEqual([first, second, tapped, sent]);
  }
});

test('a ban leads back to the login and says until when, by the clock of the device', async () => {
  // Minutes in the sense of `getTimezoneOffset`: -480 is eight hours ahead of UTC, so 01:05
  // becomes 09:05. Month 5 below counts from 0 and is June.
  time.setZone(-480);
  game.world.player.push(1448, { left_time: Date.UTC(2024, 5, 3, 1, 5) / 1000 });
  await game.settle();
  expect(game.text('labText')).toContain('将于2024-6-3 09:05解锁');
  expect(RoleModel.ins().getAttrValue(RoleAttr.Name)).toBe(0);
});

test('a shell that logs out by itself leaves the notice of a ban on the screen', async () => {
  NativeJSBridge.init();
  // Read after `init`, so that the handler is on the page by then.
  const answer = host.page['onNativeShell'] as (name: string, text: string) => void;
  const logOut = () => frames.after(50, () => answer('onSdkLogout', '1'));
  host.page['nativeShell'] = { call: (name: string) => name === 'sdkLogout' && logOut() };
  game.world.player.push(1448, { left_time: 0 });
  await game.settle();
  expect(game.text('labText')).toContain('账号已被封禁');
});

test('a friendly fight is asked for ten seconds, and a name stays a name', async () => {
  game.world.player.push(1178, { uid: 5, name: '|T=&C=' });
  await game.settle();
  expect(game.text('labText')).toBe('|T=&C=申请与你进行切磋\n是否同意？');
  await game.pass(10000);
  // Left unanswered for 10000 ms, the question closes and a 2 goes out in both fields.
  expect([game.sent(1176), game.shows('labText')]).toEqual([[{ uid: 5, is_agree: 2, is_save: 2 }], false]);
});
