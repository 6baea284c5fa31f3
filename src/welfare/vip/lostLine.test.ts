import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { leave } from '../../../tests/kit/tapAll';
import { Vmgr } from '../../framework/view/ViewMgr';

const role = { numbers: { Grade: 60, Vip: 3, RealYuanBao: 1000 } };
const start = () => ({
  role,
  vip: { packs: [0, 2, 3], supers: [0, 1, 2, 3], gifts: [], daily: { level: 0, day: 0 } },
  weeklyCards: { 1001: { day: 0, taken: [] } },
});

const openVip = (game: Game) => game.open('WelfareView', 3, 7);
const openCards = (game: Game) => game.open('BlackGoldWeeklyCardView');

/** What is pressed, while it can be; and what the server has once it is done. */
const PRESSES: [open: (game: Game) => Promise<unknown>, press: (game: Game) => void, has: (game: Game) => unknown, once: unknown][] = [
  [openVip, (game) => game.tap('btn'), ({ world: { state } }) => [state.vip.packs.length, state.role.numbers['RealYuanBao']], [4, 940]],
  [openVip, (game) => game.row('listGift', 0).tap('btnBuy'), ({ world: { state } }) => state.vip.gifts, [101]],
  [openCards, (game) => game.row('listDay', 0).tap(), ({ world: { state } }) => state.weeklyCards[1001]!.taken, [1]],
];

/** Frames from the press until the line drops: before the server hears of it, after that, and with the answer on its way. */
test.each([0, 1, 2, 3])('when the line drops %i frames after a press, it is paid for once and brings its reward once', async (frames) => {
  const game = await play(start()), { world } = game;
  for (const [open, press, has, once] of PRESSES) {
    await open(game);
    press(game);
    for (let i = 0; i < frames; i++) await passFrame(16);
    world.cut();
    await game.pass(500);
    world.lineIs = 'up';
    await game.pass(6000);
    while (Vmgr.getTop()!.name !== 'AirShipView') await leave(game);
    await open(game);
    if (JSON.stringify(has(game)) !== JSON.stringify(once)) press(game);
    await game.settle();
    expect(has(game)).toEqual(once);
    while (Vmgr.getTop()!.name !== 'AirShipView') await leave(game);
  }
});
