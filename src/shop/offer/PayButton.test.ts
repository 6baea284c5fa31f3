/*
 * Shows one `PayButton` four offers in turn, taps it after each, and compares label, state and red
 * dot. Both ways of paying are replaced by spies, so no request goes out.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage } from '../../engine';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { PayButton } from './PayButton';

const FREE = 99_001;

test('the button says the price and pays; what is free is red and claimed, what is closed hears nothing', async () => {
  const game = await play();
  const { Conf } = await import('../../framework/config/Conf');
  Object.assign(Conf.PayData, { [FREE]: { RechargeId: 20 } });
  const pay = vi.spyOn(RoleCtrl.ins(), 'pay').mockImplementation(() => {}), free = vi.spyOn(RoleCtrl.ins(), 'requestBuyZero').mockImplementation(() => {});
  const button = stage.add(new PayButton());
  const seen = (offer: Parameters<PayButton['show']>[0]) => {
    button.show(offer);
    button.raise('tap');
    return [button.label, button.enabled, button.red];
  };
  expect(seen({ id: 1, tag: 'pack:5' })).toEqual(['6元', true, false]);
  expect(seen({ id: FREE, tag: 'pack:6', free: '免费领取' })).toEqual(['免费领取', true, true]);
  expect(seen({ id: FREE, closed: '已售罄' })).toEqual(['已售罄', false, false]);
  // Keeps the `buy` that the offer hands to `ask`, to run it later by hand.
  let go = () => {};
  expect(seen({ id: 2, words: '{0}元购买', ask: (buy) => (go = buy) })).toEqual(['30元购买', true, false]);
  // Four taps make two calls: the closed offer was not heard, and the asking one still waits for
  // `go`.
  expect([pay.mock.calls, free.mock.calls]).toEqual([[[1, 'pack:5']], [[FREE, 'pack:6']]]);
  go();
  expect(pay).toHaveBeenLastCalledWith(2, '');
  button.removeSelf();
  await game.settle();
});
