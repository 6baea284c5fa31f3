import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { NOON, passFrame } from '../../../tests/kit/start';
import { isAtHome, leave } from '../../../tests/kit/tapAll';
import { Vmgr } from '../../framework/view/ViewMgr';

/** The second day was missed, the others wait; and the first day's goal is reached. */
const start = () => ({
  role: { numbers: { Grade: 20, RealYuanBao: 1000 } },
  signDay: { act: 1, place: 4, seen: 0, came: [1, 3], taken: [] },
  rechargeGoals: { 60: { reached: 1, reachedAt: NOON / 1000, taken: [], day: 0, bought: 0 } },
});

async function makeUp(view: Seen, game: Game) {
  view.row('list', 1).tap();
  await game.settle();
  Vmgr.getView('ConfirmBuyUseMonWin1')!.btns[1]!.raise('tap');
}

const openSign = async (game: Game) => new Seen(await game.open('SignDayMainView'));
const openGift = async (game: Game) => new Seen(await game.open('SignInGiftView'));
const openGoals = async (game: Game) => new Seen(await game.open('WelfareView', 7, 0));
const take = (view: Seen) => view.part('btnTake').raise('tap');
const diamonds = ({ world: { state } }: Game) => state.role.numbers['RealYuanBao'];

/** What is pressed, while it can be; and what the server has once it is done. */
const PRESSES: [
  open: (game: Game) => Promise<Seen>, press: (view: Seen, game: Game) => unknown, has: (game: Game) => unknown, once: unknown,
][] = [
  [openSign, makeUp, (game) => [game.world.state.signDay.taken, diamonds(game)], [[2], 985]],
  [openSign, take, (game) => [game.world.state.signDay.taken, diamonds(game)], [[2, 1, 3, 4], 990]],
  [openGift, take, ({ world: { state } }) => state.signInGift.taken, [1]],
  [openGoals, (view) => view.row('list', 0).part('btnGet').raise('tap'), ({ world: { state } }) => state.rechargeGoals[60]!.taken, [1]],
];

/** Frames from the press until the line drops: before the server hears of it, after that, and with the answer on its way. */
test.each([0, 1, 2, 3])('when the line drops %i frames after a claim, it is paid for once and brings its reward once', async (frames) => {
  const game = await play(start()), { world } = game;
  for (const [open, press, has, once] of PRESSES) {
    await press(await open(game), game);
    for (let i = 0; i < frames; i++) await passFrame(16);
    world.cut();
    await game.pass(500);
    world.lineIs = 'up';
    await game.pass(6000);
    while (!isAtHome()) await leave(game);
    const view = await open(game);
    if (JSON.stringify(has(game)) !== JSON.stringify(once)) await press(view, game);
    await game.settle();
    expect(has(game)).toEqual(once);
    while (!isAtHome()) await leave(game);
  }
});
