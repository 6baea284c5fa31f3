/*
 * Plays the bounty board against a sandbox world and compares three things: what the screen shows,
 * which messages were sent, and what the world holds afterwards. Each test starts with `before`,
 * which opens the view and brings a given board to the client. A test that writes to
 * world.state.bounty.board later has to ask for the board again and settle before the screen can
 * follow. The numbers given to game.sent are message ids.
 */
import { expect, test } from 'vitest';
import { setNumber } from '../../../sandbox/role/role';
import { charge } from '../../../sandbox/shop/orders';
import type { State } from '../../../sandbox/slice';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { passFrame } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { LimitActivateModel } from '../limited/LimitActivateModel';
import { RewardTaskCtrl } from './RewardTaskCtrl';
import { RewardTaskModel } from './RewardTaskModel';

type Board = State['bounty']['board'];
const GOLD = { tagtype: 'realyuanbao', count: 5 };
/**
 * Without more fields it is an open offer; `end` and `heroes` turn it into a task that is under
 * way or finished.
 */
const offer = (id: number, more: Partial<Board[number]> = {}): Board[number] => ({ id, reward: GOLD, ...more });
const [LAMP_BOY, CRATES, BANDITS] = [40004, 40002, 40015];

/** Presses a button of the question in front, counted from the left. */
async function answer(game: Game, button: number) {
  // The index starts at 0, so 1 is the second button. It goes on with a renewal or a payment, but
  // in the question of the hook it leads to the board.
  new Seen(Vmgr.getView(game.front as 'ConfirmWin')!.btns[button]!).tap();
  await game.settle();
}

/** A player before a board with these tasks; he has 100 points and five heroes. */
async function before(board: Board, state: Parameters<typeof play>[0] = {}, grade = 16) {
  const game = await play({ role: { numbers: { Grade: grade } }, ...state }), { world } = game;
  const numberOf = (name: string) => world.state.role.numbers[name] ?? 0;
  // Set again after the start, because a `role` in `state` would replace the one above as a whole.
  // The tests count their diamonds from this 1000.
  Object.assign(world.state.role.numbers, { Grade: grade, RealYuanBao: 1000 });
  RoleModel.ins().setAttrValue(RoleAttr.Grade, grade);
  await game.open('RewardTaskView');
  // The board is exchanged in the world while the view is already open; the request below and the
  // settling bring it to the client.
  Object.assign(world.state.bounty, { board });
  RewardTaskCtrl.ins().sendRewardTaskInfo();
  await game.settle();
  // Looks the row up anew at each call, since the list changes its order during a test.
  const row = (index: number) => game.row('list', index);
  const tap = async (seen: Seen, name: string) => {
    seen.tap(name);
    await game.settle();
  };
  return { game, world, numberOf, row, tap };
}

test('new offers are free twice, then cost the item, then diamonds, and the button always says so', async () => {
  const { game, numberOf, tap, world } = await before([], { bag: { items: [{ Id: 1, ItemNo: 10021, Amount: 1 }], lastId: 1 } });
  const price = () => (game.shows('btnFree') ? game.text('btnFree') : game.text('btnRefresh'));
  const seen = [[price(), numberOf('RealYuanBao'), game.shows('labEmpty')]];
  for (let i = 0; i < 4; i++) {
    // Rare ones would be asked for.
    world.state.bounty.board = [];
    RewardTaskCtrl.ins().sendRewardTaskInfo();
    await game.settle();
    await tap(game, game.shows('btnFree') ? 'btnFree' : 'btnRefresh');
    seen.push([price(), numberOf('RealYuanBao'), game.shows('labEmpty')]);
  }
  // Each entry names the price of the next renewal. Two presses are free, the third uses up the
  // only item 10021, and the fourth costs diamonds: 1000 - 20 = 980. Four presses and the starting
  // state make five entries.
  expect(seen).toEqual([['免费刷新', 1000, true], ['免费刷新', 1000, false], ['1刷新', 1000, false], ['20刷新', 1000, false], ['20刷新', 980, false]]);
});

test('a rare offer is not thrown away unasked, and what is under way stays', async () => {
  // The first is a rare offer that nobody has taken, the second is under way with an end far
  // ahead.
  const { game, tap, world } = await before([offer(BANDITS), offer(CRATES, { end: 9e9, heroes: [1] })]);
  await tap(game, 'btnFree');
  expect([game.front, game.text('labText')]).toEqual(['ConfirmWin', expect.stringContaining('橙色品质以上')]);
  await tap(game, 'btnClose');
  // Closing the question counts as a no: no renewal has been sent.
  expect(game.sent(152)).toEqual([]);
  await tap(game, 'btnFree');
  await answer(game, 1);
  // The task under way is kept at the front of the board, and five others join it, which makes 6.
  expect([game.sent(152).length, world.state.bounty.board[0]!.id, RewardTaskModel.ins().taskList.length]).toEqual([1, CRATES, 6]);
});

test('heroes who fit are proposed and go out; they are away for others, and what is missing is told', async () => {
  const { game, tap, row, numberOf } = await before([offer(BANDITS), offer(LAMP_BOY), offer(CRATES)]);
  await tap(row(0), 'btnDispatch');
  for (const button of ['btnAuto', 'btnSend']) await tap(game, button);
  const missing = expect.stringContaining('传说');
  // Both buttons tell what is missing, so the text comes twice; nothing is sent and the detail
  // view stays open. The splice empties the messages as it reads them.
  expect([game.told.splice(0), game.sent(150), game.front]).toEqual([[missing, missing], [], 'RewardTaskDetailView']);
  await tap(game, 'btnClose');
  await tap(row(1), 'btnDispatch');
  game.tap('btnSend');
  await game.settle();
  const [{ heroes: [first] }] = game.sent(150);
  // The task cost 10 of the 100 points. It has also moved from row 1 to the end of the list, which
  // is why its time is read in row 2 and the next offer is pressed in row 1 again.
  expect([numberOf('TaskIntegral'), game.text('labPoints'), row(2).text('labTime')]).toEqual([90, '悬赏积分', expect.stringMatching(/^00:00:1\d|20$/)]);
  await tap(row(1), 'btnDispatch');
  await tap(game, 'btnSend');
  expect(game.sent(150)[1].heroes).not.toContain(first);
});

test('when the cheap days begin or end, the open board names the new price', async () => {
  const { game, row } = await before([offer(LAMP_BOY)]), seen = [row(0).text('grpCost')];
  // Status 2 starts the cheap days and 0 ends them. The cost falls from 10 to 8, as pointsFor
  // gives with a Scale of 80, and returns to 10 without the view being opened again.
  for (const status of [2, 0]) {
    LimitActivateModel.ins().change([{ id: 1, theme_id: 'test', type: 6, status, start_time: 0, end_time: 9e9 }]);
    await game.settle();
    seen.push(row(0).text('grpCost'));
  }
  expect(seen).toEqual(['10 20秒', '8 20秒', '10 20秒']);
});

test('one that ends on the open board changes by itself, one that ended meanwhile waits: each is paid once', async () => {
  const { game, tap, row, numberOf, world } = await before([offer(LAMP_BOY), offer(CRATES)]);
  await tap(row(0), 'btnDispatch');
  await tap(game, 'btnSend');
  expect(game.shows('btnGet')).toBe(false);
  // The task takes 20 seconds, so 21 carry it past its end while the board is open.
  await game.pass(21_000);
  expect([row(0).shows('btnGet'), game.shows('btnOneGet')]).toEqual([true, true]);
  Vmgr.close('RewardTaskView');
  await game.open('RewardTaskView');
  const money = numberOf('RealYuanBao');
  // Both buttons are pressed before anything settles, so they compete for the same finished task.
  // The gain of 5 is one GOLD, and the goal has counted once.
  row(0).tap('btnGet');
  game.tap('btnOneGet');
  await game.settle();
  expect([numberOf('RealYuanBao') - money, world.state.bounty.board.length, world.state.bounty.goals]).toEqual([5, 1, { 1: 1 }]);
});

test('diamonds end a task early; from a level on the player is asked first', async () => {
  const { game, tap, row, numberOf, world } = await before([offer(CRATES, { heroes: [1] })], {}, 40);
  // The end is given in seconds of the world's clock. With 1190 left, speedPrice rounds the
  // started unit up and the button asks for 2 diamonds.
  world.state.bounty.board[0]!.end = world.world.now + 1190;
  RewardTaskCtrl.ins().sendRewardTaskInfo();
  await game.settle();
  expect(row(0).text('btnSpeed')).toBe('2 加速');
  await tap(row(0), 'btnSpeed');
  // Nothing may be sent before the answer; after it 1000 - 2 = 998 are left.
  expect([game.front, game.sent(525)]).toEqual(['ConfirmBuyUseMonWin', []]);
  await answer(game, 1);
  expect([numberOf('RealYuanBao'), row(0).shows('btnGet')]).toEqual([998, true]);
});

test('privileges that are bought on the board work there at once, and for the tavern', async () => {
  const { game, tap, numberOf, world } = await before([]);
  await tap(new Seen(game.part('comSuperItem')), 'btnBuy');
  const item = (no: number) => world.state.bag.items.find(({ ItemNo }) => ItemNo === no)?.Amount ?? 0;
  // The first privilege is paid with diamonds, 1000 - 320 = 680, and brings ten of item 10001 at
  // once.
  expect([numberOf('RealYuanBao'), numberOf('PrivilegeHight'), item(10001)]).toEqual([320, 1, 10]);
  world.world.change(() => charge(world.player, 2400));
  await game.settle();
  // Whatever views the charge has opened are closed until the board is in front. The cast merely
  // satisfies the type of close.
  while (game.front !== 'RewardTaskView') Vmgr.close(game.front as 'RewardTaskView');
  await game.settle();
  expect(['comSuperItem', 'comLuxuryItem'].map((part) => new Seen(game.part(part)).shows('imgBought'))).toEqual([true, true]);
  expect([RoleModel.ins().getAttrValue(RoleAttr.PrivilegeLuxury), item(10001)]).toEqual([1, 20]);
  const offers = () => RewardTaskModel.ins().taskList.length;
  // With both privileges the empty board holds two offers without any renewal, and 7 after one,
  // against five new ones in the test without privileges.
  expect(offers()).toBe(2);
  await tap(game, 'btnFree');
  expect(offers()).toBe(7);
});

test('a privilege that ends promises no quality any more on the open board', async () => {
  const { game, world } = await before([]), { state } = world, { now } = world.world;
  // Two renewals are the free ones, so the paid button is the one on show.
  Object.assign(state.bounty, { refresh: 2, paid: 9 });
  // The privilege lasts 90 seconds: it still runs after the first 61, and is over after 122.
  state.privileges[6] = { count: 1, end: now + 90 };
  await game.pass(61_000);
  const sure = game.text('btnRefresh');
  await game.pass(61_000);
  expect([sure, game.text('btnRefresh')]).toEqual([expect.stringContaining('必'), '20刷新']);
});

test('after a renewal tasks of the chosen qualities start by themselves, as long as heroes and points last', async () => {
  const { game, tap, world } = await before([], {}, 20);
  await game.open('RewardQuickView');
  for (const index of [0, 1]) game.row('list', index).tap();
  await tap(game, 'btnSave');
  expect([world.state.bounty.quick, world.state.bounty.isAuto]).toEqual([[1, 2], true]);
  await tap(game, 'btnFree');
  const started = world.state.bounty.board.filter(({ end }) => end), heroes = started.flatMap((one) => one.heroes!);
  // No hero may go out twice: a Set drops duplicates, so its size equals the length just when all
  // heroes differ.
  expect([started.length > 0, started.every(({ id }) => id <= 40005), new Set(heroes).size]).toEqual([true, true, heroes.length]);
});

test.each([
  ['btnGet', 153], ['btnOneGet', 526], ['btnSend', 150], ['btnFree', 152], ['btnBuy', 479],
] as const)('the line is lost between a press of %s and its answer: it happens once, and the board agrees with the server', async (button, id) => {
  // The first task has ended long ago and can be collected; the second can still be sent out. One
  // board thus serves all five buttons.
  const { game, row, tap, numberOf, world } = await before([offer(CRATES, { end: 1, heroes: [1] }), offer(LAMP_BOY)]);
  // This button is in the detail view, which has to be opened first.
  if (button === 'btnSend') await tap(row(1), 'btnDispatch');
  // Both privileges have such a button; this one costs diamonds.
  (button === 'btnBuy' ? new Seen(game.part('comSuperItem')) : game).tap(button);
  // One frame lets the request leave; the line is cut before the game settles.
  await passFrame(16);
  world.cut();
  world.lineIs = 'up';
  await game.pass(3000);
  if (game.front !== 'RewardTaskView') await game.open('RewardTaskView');
  const { board, refresh } = world.state.bounty, { taskList, mainData } = RewardTaskModel.ins(), role = RoleModel.ins();
  expect(game.sent(id).length).toBe(1);
  // LeftTime is compared with the end in the world, where a missing end counts as 0. Both sides
  // are sorted, so order plays no part.
  expect(taskList.map(({ Id, LeftTime }) => [Id, LeftTime]).sort()).toEqual(board.map((one) => [one.id, one.end ?? 0]).sort());
  expect([mainData.refresh, role.getAttrValue(RoleAttr.TaskIntegral), role.getAttrValue(RoleAttr.RealYuanBao)])
    .toEqual([refresh, numberOf('TaskIntegral'), numberOf('RealYuanBao')]);
});

test('the hook finds points, and asks before it throws some away', async () => {
  const { game, world, numberOf } = await before([]);
  Vmgr.close('RewardTaskView');
  // An hour on the hook is enough to find more points than fit between 235 and the limit of 240.
  const since = world.world.now - 3600;
  Object.assign(world.state.hook, { since, from: since });
  world.world.change(() => setNumber(world.player, 'TaskIntegral', 235));
  await game.open('FastHookView');
  game.tap('btnHookGet');
  await game.settle();
  expect([game.front, game.text('labText')]).toEqual(['ConfirmWin', expect.stringContaining('240')]);
  await answer(game, 1);
  // Going to the board leaves the find untouched, so the points are still 235. The other button
  // below takes it, and the points stop at 240.
  expect([game.front, numberOf('TaskIntegral')]).toEqual(['RewardTaskView', 235]);
  await game.open('FastHookView');
  game.tap('btnHookGet');
  await game.settle();
  await answer(game, 0);
  expect(numberOf('TaskIntegral')).toBe(240);
});

test('everything on the board leads somewhere, and back', async () => {
  const { game } = await before([offer(CRATES, { end: 1, heroes: [1] }), offer(BANDITS)]);
  Vmgr.close('RewardTaskView');
  // The listed buttons must be among those tapped; others may be there too.
  expect(await tapAll(game, 'RewardTaskView')).toEqual(expect.arrayContaining(['btnGet', 'grpGrade', 'btnFree']));
});
