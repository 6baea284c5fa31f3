/*
 * Plays the puzzle through its windows against a game world and checks what the player sees, which
 * requests went out and what the world has stored. `begin` starts a game in the right event, and
 * `change` puts the puzzle into the state a test needs. The helpers look the page up afresh on
 * each call, because `change` closes and reopens it.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { passFrame } from '../../../tests/kit/start';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';

const TAB = 2051;
const [CARD, KEY] = [10001, 10019];
const [PRIZE, SKIN] = [13470, 100205];
const ALL_LINES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];
/**
 * The world's own record of the puzzle and not what the client knows, so it shows what was really
 * paid and taken.
 */
const own = (game: Game) => game.world.state.events[1]!.own[TAB] as Record<string, any>;
const view = () => new Seen(Vmgr.getView('ThemeActivityView')!);
/**
 * Cells count from 1 and rows of the list from 0: cell 13 is row 12.
 */
const covered = (cell: number) => view().row('list', cell - 1).shows('grpTouch');
/**
 * Without arguments it gives all 25 cells, hence a whole picture.
 */
const allBut = (...cells: number[]) => Array.from({ length: 25 }, (_, i) => i + 1).filter((cell) => !cells.includes(cell));

/** In the event that has a puzzle. */
async function begin(more: object = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 50 } } });
  await game.order('event next');
  await game.open('ThemeActivityView', 205, 1);
  await change(game, more);
  return game;
}

async function change(game: Game, more: object) {
  game.world.world.change(() => Object.assign(own(game), more));
  // The window is closed and opened again so that the page starts from the changed state and plays
  // no show for it.
  Vclose('ThemeActivityView');
  await game.settle();
  await game.open('ThemeActivityView', 205, 1);
}

async function tapCell(game: Game, cell: number) {
  view().row('list', cell - 1).tap('grpTouch');
  await game.settle();
}

async function confirm(game: Game) {
  // Button 1 is the yes: the dialog's labels are cancel at 0 and confirm at 1.
  Vmgr.getView('SpringPuzzleConfirmActView')!.btns[1]!.raise('tap');
  await game.settle();
}

async function close(game: Game, name: 'RewardView' | 'ItemGetWayView' | 'SpringPuzzleRoundRewardView') {
  Vclose(name);
  await game.settle();
}

test('a cell wants a coin first, then the choice of a prize; its cover goes after its reward, and the line can be taken once', async () => {
  const game = await begin({ open: [11, 12, 14, 15] });
  await tapCell(game, 13);
  expect([game.told, game.front, game.sent(2622)]).toEqual([['拼图币不足'], 'ItemGetWayView', []]);
  await close(game, 'ItemGetWayView');
  // Two coins, of which one is left at the end: a cell costs one here.
  await change(game, { coins: 2 });
  await tapCell(game, 13);
  expect(game.front).toBe('SpringPuzzleSelectRewardView');
  game.row('list', 0).tap();
  game.tap('btnOk');
  await game.settle();
  await tapCell(game, 13);
  await confirm(game);
  // The cell is already paid for, but with the reward window in front neither the cover nor the
  // line may have changed yet.
  expect([game.front, covered(13), view().redDot('reward3')]).toEqual(['RewardView', true, false]);
  await close(game, 'RewardView');
  expect([covered(13), view().redDot('reward3'), own(game).coins]).toEqual([false, true, 1]);
  // Three taps in a row before anything settles must lead to a single request.
  for (let i = 0; i < 3; i++) view().part<any>('reward3').ui.icon.raise('tap');
  await game.settle();
  expect([game.sent(2619).length, game.held(KEY), own(game).lines]).toEqual([1, 1, [3]]);
});

test('who leaves before the cover has gone finds the cell open', async () => {
  const game = await begin({ coins: 1, prizes: [PRIZE, 0, 0] });
  await tapCell(game, 7);
  await confirm(game);
  // Going to another page takes the cell off the stage while it still waits, so it forgets its
  // last state and is drawn open on return.
  await game.open('ThemeActivityView', 102, 1);
  await game.open('ThemeActivityView', 205, 1);
  expect(covered(7)).toBe(false);
});

/** Frames from the yes until then: before the server hears of it, after that, and with the answer on its way. */
test.each([0, 1, 2, 3])('the line drops %i frames after a cell was paid for: it is paid for once, and shows how it stands', async (frames) => {
  // The same ending is expected for each number of frames, whether or not the payment had arrived
  // when the line dropped.
  const game = await begin({ coins: 2, open: [11, 12, 14, 15], prizes: [PRIZE, 0, 0] }), { world } = game;
  await tapCell(game, 13);
  Vmgr.getView('SpringPuzzleConfirmActView')!.btns[1]!.raise('tap');
  for (let i = 0; i < frames; i++) await passFrame(16);
  world.cut();
  world.lineIs = 'up';
  await game.pass(6000);
  await game.open('ThemeActivityView', 205, 1);
  // Fewer than five open cells means that the world never got the request, so the test pays now.
  // Otherwise a second payment would be wrong, and the count of coins below would show it.
  if (own(game).open.length < 5) {
    await tapCell(game, 13);
    await confirm(game);
    await close(game, 'RewardView');
  }
  expect([covered(13), view().redDot('reward3'), own(game).coins, view().text('held')]).toEqual([false, true, 1, '1']);
});

test('a whole picture brings its prize and what was forgotten; then the next one begins', async () => {
  const game = await begin({ open: allBut(), lines: ALL_LINES.slice(1), prizes: [PRIZE, 0, 0] });
  view().tap('btnRound');
  await game.settle();
  const first = new Seen(game.part('item_0'));
  first.tap('btn_get');
  // A second tap straight after the first, which must not send request 2620 again.
  first.part('btn_get').raise('tap');
  await game.settle();
  await close(game, 'RewardView');
  expect([game.sent(2620).length, game.held(CARD), game.held(KEY), first.shows('grpGet')]).toEqual([1, 2, 1, true]);
  new Seen(game.part('item_1')).tap('btn_get');
  await game.settle();
  expect(game.front).toBe('SpringPuzzleSelectRewardView');
  // The next picture starts covered, with round 2 of 3 as the present one.
  expect([view().text('labRound'), covered(1)]).toEqual(['2/3', true]);
});

test('what is left when the event ends comes by mail, once', async () => {
  // Two rounds are done and their prizes taken, and all lines are taken too. What remains is the
  // third round's prize, two of CARD as in the test above, and the final SKIN.
  const game = await begin({ open: allBut(), lines: ALL_LINES, prizes: [PRIZE, PRIZE, PRIZE], done: 2 });
  await game.order('event end');
  // The second order moves on once more; the expected list holds one letter, so nothing may be
  // sent twice.
  await game.order('event next');
  const rewards = game.world.state.mail.letters.filter(({ title }) => title === '新春拼图').map((letter) => letter.rewards);
  expect(rewards).toMatchObject([[{ no: CARD, count: 2 }, { no: SKIN }]]);
});
