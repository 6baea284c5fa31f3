/*
 * Plays the event's lucky bag and the treasure through their windows, and compares what the player
 * sees with what the server's state holds. Tests that play the event start with begin, which sets
 * the cards and the grand prize, and go on with helpers that tap and then wait until the game has
 * settled. The last test needs no window and feeds the model directly.
 */
import { expect, test } from 'vitest';
import type { Board } from '../../../sandbox/activity/LuckyBags';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { passFrame } from '../../../tests/kit/start';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { ThemeActivityView } from '../theme/ThemeActivityView';
import { JadeActivateCtrl } from './JadeActivateCtrl';
import { ThemeLuckyBagModel } from './ThemeLuckyBagModel';

/**
 * Longer than the 2000 ms after which ThemeLuckyBagItem ends an opening in any case, so a bag is
 * done once this has passed.
 */
const OPENING = 2500;

const window = () => Vmgr.getView('ThemeActivityView') as ThemeActivityView;
const board = () => new Seen(window().getCurPanel()!.part<any>('board'));
const boardOf = (game: Game) => game.world.state.events[1]!.own[1101] as Board;
const change = (game: Game, own: object) => game.world.world.change(() => void Object.assign(boardOf(game), own));
/**
 * The grand prize is the cell with -1. The place counts from 0, as the rows of the list do, and is
 * itself -1 if there is none.
 */
const heart = (game: Game) => boardOf(game).cells.indexOf(-1);

/** In the event's lucky bag, with so many cards; a grand prize is chosen where `heart` says so. */
async function begin(held: number, heart = -1, numbers: Record<string, number> = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 50, ...numbers } } });
  await game.open('ThemeActivityView', 110, 1);
  change(game, { held, heart });
  // Closed and opened again, so that the window is built from the changed board.
  Vclose('ThemeActivityView');
  await game.settle();
  await game.open('ThemeActivityView', 110, 1);
  return game;
}

async function chooseHeart(game: Game, place = 0) {
  const pick = new Seen(Vmgr.getView('ThemeLuckyBagPropView')!);
  pick.row('list', place).tap();
  pick.tap('btnOk');
  await game.settle();
}

async function openBag(game: Game, cell: number) {
  board().row('list', cell).tap();
  await game.pass(OPENING);
  // The reward window comes up after each opening and has to go before the next tap.
  Vclose('RewardView');
  await game.settle();
}

async function chooseAndWin(game: Game) {
  board().tap('select');
  await game.settle();
  await chooseHeart(game);
  await openBag(game, heart(game));
}

test('a tap leads to the grand prize first; ten quick ones open one bag, and the next comes after it', async () => {
  const game = await begin(3);
  board().row('list', 0).tap();
  await game.settle();
  expect([game.told, game.front]).toEqual([['请先设置终极大奖'], 'ThemeLuckyBagPropView']);
  await chooseHeart(game, 4);
  // The prize in row 4 cannot be picked yet, so the button sends nothing.
  expect(game.sent(930)).toEqual([]);
  // The prize in row 1 now counts as won twice. The window's mayPick passes over that count, so it
  // is the server that turns the choice down.
  change(game, { won: [0, 2, 0, 0, 0, 0] });
  board().tap('select');
  await game.settle();
  await chooseHeart(game, 1);
  expect(game.told.at(-1)).toBe('这份大奖现在不能选择');
  board().tap('select');
  await game.settle();
  await chooseHeart(game);
  // All ten taps come before any time passes. Just the first may send a request, which takes the
  // cards from 3 to 2.
  for (let i = 0; i < 10; i++) board().row('list', i).tap();
  await game.pass(OPENING);
  expect([game.sent(927).length, game.front, board().text('cards')]).toEqual([1, 'RewardView', '2']);
  Vclose('RewardView');
  await game.settle();
  await openBag(game, 5);
  // Rows count from 0 and bags from 1: rows 0 and 5 are bags 1 and 6. The touches must be free
  // again as well.
  expect([boardOf(game).open, board().text('cards'), window().childrenTouchable]).toEqual([[1, 6], '1', true]);
});

test('bags open again after a refusal and after a lost line, and the board is that of the server', async () => {
  const game = await begin(4, 0);
  await game.order('refuse 927');
  board().row('list', 0).tap();
  await game.settle();
  // If isOpenLucky stayed true after the refusal, no further bag could be opened.
  expect([game.sent(929).length, ThemeLuckyBagModel.ins().isOpenLucky]).toEqual([3, false]);
  board().row('list', 0).tap();
  await passFrame(16);
  await passFrame(16);
  // The line goes down shortly after the tap, so the test does not settle whether bag 1 was
  // opened. What follows is therefore measured against the server's board.
  game.world.cut();
  await game.pass(500);
  game.world.lineIs = 'up';
  await game.pass(6000);
  await game.open('ThemeActivityView', 110, 1);
  await openBag(game, 7);
  const { open, held } = boardOf(game), cells = Array.from({ length: 25 }, (_, i) => board().row('list', i).shows('icon'));
  // With only bag 8 open, 3 cards are left; with bag 1 open too, 2. The cells that show an icon
  // must be exactly the server's open bags.
  expect([held, cells.flatMap((isOpen, i) => (isOpen ? [i + 1] : []))]).toEqual([4 - open.length, [...open].sort((a, b) => a - b)]);
  expect(open).toContain(8);
});

test('cards are bought one after another in a window that stays, until the day has no more', async () => {
  const game = await begin(0, 0, { RealYuanBao: 1000 });
  board().row('list', 0).tap();
  await game.settle();
  // Looks the window up at each call, as it is gone after the fifth purchase.
  const sale = () => Vmgr.getView('LuckBagConfirmBuyWin')!;
  for (let i = 0; i < 5; i++) {
    const buy = sale().btns[1]!;
    // Two taps at once must buy one card: five rounds end with 5 cards and 300 spent.
    buy.raise('tap');
    buy.raise('tap');
    await game.settle();
    Vclose('RewardView');
    await game.settle();
  }
  expect([sale(), boardOf(game).held, game.world.state.role.numbers.RealYuanBao]).toEqual([undefined, 5, 1000 - 300]);
  // With the day's purchases used up, this button asks whether to go where more can be had.
  board().tap('btnAdd');
  await game.settle();
  expect([game.front, game.text('labText')]).toEqual(['ConfirmWin', '今日钻石购买次数已用完\n是否前往福袋任务购买?']);
});

test('with the grand prize the way to the next bag is open, which asks for its own; the last one has no next', async () => {
  const game = await begin(2);
  await chooseAndWin(game);
  expect(board().row('list', heart(game)).visual.data.isHeart).toBe(true);
  board().tap('btnNext');
  await game.settle();
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
  // The new bag has another number and no grand prize, so the choice opens by itself.
  expect([boardOf(game).bag, game.front, board().text('labRound')]).toEqual([2, 'ThemeLuckyBagPropView', '第二轮']);
  Vclose('ThemeLuckyBagPropView');
  // Goes straight to the last bag, with its grand prize already chosen.
  change(game, { bag: 3, heart: 0 });
  await game.settle();
  await openBag(game, heart(game));
  expect(board().shows('btnNext')).toBe(false);
});

test('the treasure asks who has won its grand prize whether he goes on, and pays for many opened bags', async () => {
  const game = await play({}, { account: 'rich' }), view = new Seen(await game.open('WelfareView', 7, 60));
  // The first bag still closed, as a row from 0: with bags 1 and 2 open it is 2, the row of bag 3.
  const own = () => game.world.state.treasure, closed = own().board.cells.findIndex((_, i) => !own().board.open.includes(i + 1));
  view.row('list', closed).tap();
  await game.settle();
  // The first button stays with this board and opens the tapped bag.
  Vmgr.getView('ConfirmWin')!.btns[0]!.raise('tap');
  await game.pass(OPENING);
  Vclose('RewardView');
  await game.settle();
  expect([own().opened, own().board.held, view.text('cards')]).toEqual([23, 5, '5']);
  expect(view.text('labCount')).toBe('进度5/5');
  view.tap('lastRewarIcon');
  await game.settle();
  // Taking the reward moves the count on to the next goal, from 5/5 to 15/15.
  expect([own().taken, view.text('labCount')]).toEqual([1, '进度15/15']);
  Vclose('RewardView');
  game.world.world.change(() => void Object.assign(own().board, { bought: 5 }));
  // Asks for the board again, so that the client learns that the purchases are used up.
  JadeActivateCtrl.ins().sendJadeAct(105);
  await game.settle();
  new Seen(view.part('cards')).tap('btnAdd');
  await game.settle();
  // The second button runs the jump to the key shop, which here ends in a message.
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  expect(game.told).toEqual(['秘宝商城尚未开放']);
});

test('nobody is led to the next bag before the board is known', async () => {
  const game = await play({}, { account: 'rich' });
  // Makes 4631 fail, so the board stays unknown while the window is open.
  game.world.player.visit!.troubles.set(4631, 'no');
  expect(new Seen(await game.open('WelfareView', 7, 60)).shows('btnNext')).toBe(false);
});

test('goals of the treasure that nobody took come by mail when it ends, once', async () => {
  const game = await play({ treasure: { opened: 26, taken: 1 } });
  const letters = () => game.world.state.mail.letters.filter(({ title }) => title === '秘宝福袋');
  await game.order('phase treasure rest');
  expect(letters()).toHaveLength(1);
  await game.order('phase treasure runs');
  // The second phase must not send the letter again, and the count of opened bags starts anew.
  expect([letters().length, game.world.state.treasure.opened]).toEqual([1, 0]);
});

test('a new bag, a bag that is opened again and a grand prize that was won before', () => {
  const model = ThemeLuckyBagModel.ins(), said: unknown[] = [], owner = {};
  const record = (bag_no: number, more = {}) => ({ act_type: 110, bag_no, is_heartget: 0, ginfo: [], luckybagcard: 3, ...more }) as never;
  // The model is shared by the tests, and a board left from before would count as the last one.
  model.luckyBagInfo = undefined;
  model.onEv('UPGRADE_LUCKYBAG_VIEW', (isNew) => said.push(isNew), owner);
  for (const info of [record(1), record(1), record(2, { heart_itemno: 10037 }), record(3)]) model.onLuckyBagUpdate(info);
  // True needs an earlier board, another number and no grand prize. The first has no forerunner,
  // the second repeats bag 1, the third brings its prize, and the fourth meets all three.
  expect(said).toEqual([false, false, false, true]);
  model.onEv('OPEN_LUCKYBAG_UPDATE', (_, isWon) => said.push(isWon), owner);
  const open = (count: number) =>
    model.onOpenLuckyBagCell({ grid: 4, is_heartget: 1, luckybagcard: 2, rinfo: { tagtype: 'item', no: 10001, count } } as never);
  open(1);
  open(2);
  // The first four entries belong to the updates. is_heartget goes from 0 to 1 at the first
  // opening only, so the second is no new win. It replaces the entry of cell 4, which leaves one
  // entry with count 2.
  expect([said.slice(4), model.getLuckyBagInfo()!.ginfo.length, model.getLuckyBagItem(4)!.rinfo.count]).toEqual([[true, false], 1, 2]);
  model.removeAll(owner);
});
