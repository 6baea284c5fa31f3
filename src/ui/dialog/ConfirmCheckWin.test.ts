import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { HOUR } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { ConfirmCheckWin } from './ConfirmCheckWin';
import { TipsHelper } from './TipsHelper';

/** Midnight of the game's clock. */
const MIDNIGHT = 1_800_028_800;

test('who says yes and ticks the box is asked again when the day has turned', async () => {
  const game = await play();
  const clock = vi.spyOn(utilHooks, 'serverTime');
  const at = (hour: number) => clock.mockReturnValue(MIDNIGHT + hour * HOUR);
  let gone = 0;
  const ask = async (answer?: number) => {
    ConfirmCheckWin.showDaily(7, '?', () => gone++);
    await game.settle();
    const window = ConfirmCheckWin.ins();
    if (!window || answer === undefined) return !!window;
    game.tap('ckBox');
    new Seen(window.btns[answer]!).tap();
    return true;
  };
  at(23);
  expect([await ask(0), gone, await ask(1), gone]).toEqual([true, 0, true, 1]);
  at(28.9);
  expect([await ask(), gone]).toEqual([false, 2]);
  at(29.1);
  expect([await ask(), gone]).toEqual([true, 2]);
  TipsHelper.setDaySetting(2, 1, 0);
  expect([TipsHelper.getDaySetting(2), TipsHelper.getDaySetting(3, 4)]).toEqual([1, 4]);
  at(48.1);
  expect(TipsHelper.getDaySetting(2)).toBe(0);
  clock.mockRestore();
});
