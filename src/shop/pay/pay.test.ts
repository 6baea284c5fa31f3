/*
 * Plays the payment windows against the sandbox: one test taps everything in a window, the other
 * buys diamonds and reads the page afterwards.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { play } from '../../../tests/kit/play';
import { leave, tapAll } from '../../../tests/kit/tapAll';

const rich = { role: { numbers: { Grade: 30, Vip: 5, TotalRechargeAmount: 500, RealYuanBao: 100 } } };

test.each([
  ['WelfareView', [2, 3], ['btnBuy']],
  ['WelfareView', [2, 4], ['btnBuy']],
  ['WelfareView', [3, 2], ['btnBuy']],
  ['ActFirstPayMainView', [], ['btnTry', 'btnNext']],
  ['DayGiftViewBuyTips', [], ['btnToday']],
] as const)('whatever is tapped in %s %j, the player comes back', async (window, args, parts) => {
  const game = await play(rich);
  // The listed parts must be among those tapped; further ones do no harm. This catches a button
  // that silently stopped being reachable.
  expect(await tapAll(game, window, ...(args as never))).toEqual(expect.arrayContaining([...parts]));
});

test('a purchase on the page of diamonds: they come, the VIP level rises, and the page follows', async () => {
  const game = await play({ role: { numbers: { Grade: 20, RealYuanBao: 0 } } }), { world, player, state } = game.world;
  await game.open('RechargeJumpView');
  // RechargeJumpView is only a way in: the window in front afterwards is WelfareView.
  expect([game.front, game.text('labVip'), game.text('labNext')]).toEqual(['WelfareView', '贵族0', '再充值6元，升至贵族1']);
  world.change(() => void charge(player, 2));
  await game.settle();
  await leave(game);
  // One charge passes two levels at once, from 0 to 2, and brings the diamonds from 0 to 300.
  expect([state.role.numbers['RealYuanBao'], game.text('labVip'), game.text('labPaid')]).toEqual([300, '贵族2', '累计充值30元']);
});
