/*
 * Plays the summon tab of the event window in a simulated game, from choosing a hero or spirit to
 * paying for draws and taking goals. `begin` prepares bag, diamonds and the tab's own state, and
 * leaves the window open. The tests then tap, let the game settle, and compare the messages sent,
 * the items held and the state of the world. Settling matters, because the answers to a tap have
 * to arrive before they can be checked.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { touches, type Visual } from '../../engine';
import { tellSetback } from '../../framework/net/setback';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';

const TICKET = 193050;
const TAB = 1051;
/**
 * Looked up anew on each call, so a test reads the state as its last step left it.
 */
const own = (game: Game) => game.world.state.events[2]!.own[TAB] as Record<string, any>;
const change = (game: Game, more: object) => game.world.world.change(() => Object.assign(own(game), more));

/**
 * `more` overwrites single fields of the tab's state. That happens after the first opening, so the
 * window is opened once more and each test starts from one that was opened after the change. With
 * 0 tickets the bag is empty.
 */
async function begin(tickets: number, more: object = {}, diamonds = 9000): Promise<Game> {
  const items = tickets ? [{ Id: 1, ItemNo: TICKET, Amount: tickets }] : [];
  const game = await play({ role: { numbers: { Grade: 50, RealYuanBao: diamonds } }, bag: { items, lastId: 1 } });
  await game.open('ThemeActivityView2', 1005, 1);
  change(game, more);
  await reopen(game);
  return game;
}

async function reopen(game: Game) {
  Vclose('ThemeActivityView2');
  await game.settle();
  await game.open('ThemeActivityView2', 1005, 1);
}

/**
 * Wraps the window that is open at this moment; a wrapper kept across `reopen` would still hold
 * the closed one.
 */
const view = () => new Seen(Vmgr.getView('ThemeActivityView2')!);

async function draw(game: Game, button: string) {
  view().tap(button);
  await game.settle();
}

/** Says whether the result is open, and closes it; a new hero may stand before it. */
async function closeResult(game: Game): Promise<boolean> {
  // Noted before anything is closed, since the result is gone by the time the function returns.
  const isOpen = !!Vmgr.getView('LimitedTimeDrawRewView');
  // Several heroes may present themselves, one after the other.
  while (Vmgr.getView('HeroCardView')) {
    Vclose('HeroCardView');
    await game.settle();
  }
  Vclose('LimitedTimeDrawRewView');
  await game.settle();
  return isOpen;
}

/**
 * In the tests tab 0 holds heroes and tab 1 spirits. The pause after the tab's tap lets its list
 * change before a row is looked up.
 */
async function choose(game: Game, tab: number, row: number) {
  view().tap('imgAdd');
  await game.settle();
  game.row('cmnTab', tab).tap();
  await game.settle();
  game.row('list', row).tap();
  game.tap('btnOk');
  await game.settle();
}

test('a hero is chosen, then a spirit, and comes at the latest with the draw that is told', async () => {
  // With 39 draws since the last wish, the label promises it with 1 more, so the single draw below
  // must bring it and set `since` back to 0.
  const game = await begin(3, { free: 0, since: 39 });
  await choose(game, 0, 0);
  expect([own(game).heart, view().text('labSure')]).toEqual([1012, '再召唤1次必得心愿']);
  await choose(game, 1, 0);
  expect([own(game).heart, view().text('labName')]).toEqual([110004, '竹叶龟']);
  // Confirming without a new pick sends the standing choice again, which is why 110004 is expected
  // twice.
  view().tap('imgAdd');
  await game.settle();
  game.tap('btnOk');
  await game.settle();
  expect(game.sent(815).map(({ hero_no }) => hero_no)).toEqual([1012, 110004, 110004]);
  await draw(game, 'btnOne');
  expect([await closeResult(game), game.held(110004), own(game).since]).toEqual([true, 1, 0]);
});

test('who has looked whom he could choose is not called there any more', async () => {
  const game = await begin(0);
  expect(view().redDot('imgAdd')).toBe(true);
  view().tap('imgAdd');
  await game.settle();
  // Nothing is picked here: opening the chooser is enough to put the red point out.
  Vclose('LimitedTimePopView');
  expect(view().redDot('imgAdd')).toBe(false);
});

test('a spirit that is held down is shown as it is drawn', async () => {
  const game = await begin(0);
  view().tap('imgAdd');
  await game.settle();
  game.row('cmnTab', 1).tap();
  await game.settle();
  // A point inside the icon, turned into stage coordinates, because the raw touches below know
  // nothing of rows.
  const { x, y } = game.row('list', 0).part<Visual>('icon').toStage(40, 40);
  touches.down(0, x, y);
  await game.pass(1100);
  touches.up(0, x, y);
  expect(game.front).toBe('SpiritPreview');
});

test('free draws go first, then tickets, then diamonds after a question, each draw once', async () => {
  const game = await begin(1, { free: 1 });
  // One free draw and one ticket: the first round must be sent as type 1, the second as type 2.
  for (const type of [1, 2]) {
    // Five taps before the game can settle must still make one draw; the count of 2 messages after
    // both rounds, checked below, proves it.
    for (let i = 0; i < 5; i++) view().part('btnOne').raise('tap');
    await game.settle();
    expect([game.sent(814).at(-1), await closeResult(game)]).toMatchObject([{ type, cnt: 1 }, true]);
  }
  // Neither a free draw nor a ticket is left, so a question comes up and the count of messages
  // stays at 2. Only the confirmation pays: 9000 - 240 = 8760 diamonds.
  await draw(game, 'btnOne');
  expect([game.front, game.sent(814).length]).toEqual(['ConfirmBuyUseMonWin1', 2]);
  Vmgr.getView('ConfirmBuyUseMonWin1')!.btns[1]!.raise('tap');
  await game.settle();
  expect([own(game).drawn, game.held(TICKET), game.world.state.role.numbers.RealYuanBao]).toEqual([3, 0, 9000 - 240]);
});

test('ten at once take ten tickets; who has less pays diamonds, as long as some may be paid', async () => {
  // The first ten leave 19 - 10 = 9 tickets, too few for another ten. Diamonds would have to pay,
  // but with 45 paid draws behind him the player is told that too few remain, and no second
  // message goes out.
  const game = await begin(19, { free: 0, paid: 45 });
  await draw(game, 'btnTen');
  expect([own(game).drawn, game.held(TICKET)]).toEqual([10, 9]);
  await closeResult(game);
  await draw(game, 'btnTen');
  expect([game.told, game.sent(814).length]).toEqual([['钻石召唤次数不足'], 1]);
});

test('who leaves during the show has his goods, sees them when he comes back, and draws again after a refusal and a lost line', async () => {
  const game = await begin(5, { free: 0 });
  view().tap('btnOne');
  // Closed before the game settles, so the window is gone while the draw is still on its way.
  Vclose('ThemeActivityView2');
  await game.settle();
  expect([own(game).drawn, game.front]).toEqual([1, 'AirShipView']);
  await game.open('ThemeActivityView2', 1005, 1);
  expect(await closeResult(game)).toBe(true);
  await game.order('refuse 814');
  // The first of these two draws meets the refusal and the second goes through, so `drawn` rises
  // only from 1 to 2.
  await draw(game, 'btnOne');
  await draw(game, 'btnOne');
  expect([own(game).drawn, await closeResult(game)]).toEqual([2, true]);
  tellSetback();
  await draw(game, 'btnOne');
  expect(own(game).drawn).toBe(3);
});

test('goals can be taken once, in the strip and in the list', async () => {
  // With 35 draws the first goal reads 10/10, not 35/10, while the third is still out of reach and
  // offers the way to the draws.
  const game = await begin(0, { drawn: 35 });
  view().tap('btnAll');
  await game.settle();
  expect([game.row('list', 0).text('labCount'), game.row('list', 2).text('btnJumpTo')]).toEqual(['10/10', '去召唤']);
  game.row('list', 0).tap('btnTake');
  await game.settle();
  expect([own(game).taken, game.held(TICKET)]).toEqual([[1], 1]);
});

test('the rates of what can be drawn add up to all', async () => {
  const game = await begin(0, { heart: 1012 });
  view().tap('btnHelp');
  await game.settle();
  const rows = game.part<any>('list').rows.items as { RewardRate1: number; no: number }[];
  // The chosen hero stands first, and 10,000 is the whole, so a rate of 100 means one percent.
  expect([rows[0]!.no, rows.reduce((sum, { RewardRate1 }) => sum + RewardRate1, 0)]).toEqual([1012, 10_000]);
});
