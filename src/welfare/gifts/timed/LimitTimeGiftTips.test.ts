/*
 * Plays the stepped gifts in the sandbox: taking steps in order, unlocking the next one, running
 * out of time, and coming up uninvited. The player's Grade decides which gifts run: at 24 there is
 * one, at 80 there are two. Steps are pressed through their cards, while payments are made
 * directly on the world, since the client's pay is replaced where a test buys.
 */
import { expect, test, vi } from 'vitest';
import { charge } from '../../../../sandbox/shop/orders';
import { endOffers } from '../../../../sandbox/welfare/offers';
import { type Game, play } from '../../../../tests/kit/play';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { Func } from '../../../gate/Func';
import { RoleCtrl } from '../../../main/self/RoleCtrl';
import { LimitTimeGiftModel } from './LimitTimeGiftModel';
import type { limitTimeGiftItem } from './limitTimeGiftItem';

const [PAID, LATER] = [1401, 1402];

const begin = async (Grade: number) => {
  const game = await play({ offers: {}, role: { numbers: { Grade, RealYuanBao: 0, HeroGridCnt: 100 } } });
  await game.open('LimitTimeGiftTips');
  return game;
};
const card = (game: Game, step: number) => game.part<limitTimeGiftItem>(`item${step}`);
/**
 * A taken step brings a reward window to the front. It has to go before the next press; when the
 * gifts' own window is in front nothing is closed.
 */
const closeReward = async (game: Game) => {
  if (game.front !== 'LimitTimeGiftTips') Vmgr.close(Vmgr.getTop()!.name as never);
  await game.settle();
};

test('free, paid and locked steps open one after the other; none is taken twice or out of order', async () => {
  const game = await begin(24), { player, world } = game.world, bought: number[] = [];
  // Records the product instead of paying, so a press on a paid step shows what would be bought
  // and the test itself decides when the charge happens.
  RoleCtrl.ins().pay = (id) => void bought.push(id);
  const press = async (step: number, times = 1) => {
    // All presses go out before the game settles, so several requests for the same step are under
    // way together.
    for (let i = 0; i < times; i++) card(game, step).sendGetReward();
    await game.settle();
    await closeReward(game);
  };
  // With a single gift running there is nothing to choose between, so the type list is hidden.
  expect(game.shows('scrType')).toBe(false);
  await press(4);
  await press(2);
  expect([bought, game.told]).toEqual([[], ['领取上一个礼包后解锁该礼包', '领取上一个礼包后解锁该礼包']]);
  await press(1, 3);
  // Three presses on the free step brought the item once.
  expect(player.state.bag.items.find(({ ItemNo }) => ItemNo === 10041)?.Amount).toBe(1);
  // The world refuses the charge for a step that is still locked, and below it refuses a second
  // charge for one already paid.
  expect(() => charge(player, LATER)).toThrow();
  await press(2);
  expect(bought).toEqual([PAID]);
  world.change(() => void charge(player, PAID));
  expect(() => charge(player, PAID)).toThrow();
  await game.settle();
  await closeReward(game);
  // With steps 1 and 2 taken, step 2 wears its badge, step 3 is free and marked red, and step 4
  // stays locked behind it.
  expect([card(game, 2).ui.imgGot.visible, card(game, 3).ui.btnFree.red, card(game, 4).ui.imgLock.visible]).toEqual([true, true, true]);
  expect(LimitTimeGiftModel.ins().getCurTypeGiftInfo(1)?.take_reward).toEqual([1, 2]);
});

test('the next step opens before the eyes of who has closed the reward of the last one', async () => {
  // The spy must be in place before step 1 is taken, to prove that the unlocking does not play
  // while the reward window still covers the card.
  const game = await begin(24), opened = vi.spyOn(card(game, 2), 'playUnlock');
  card(game, 1).sendGetReward();
  await game.settle();
  expect([game.front, opened.mock.calls.length]).toEqual(['RewardView', 0]);
  await closeReward(game);
  expect(opened).toHaveBeenCalledOnce();
});

test('at the end of its time a gift gives way to the other one; at the last end the window says so and goes, with its icon', async () => {
  const game = await begin(80), { player, world } = game.world;
  expect(LimitTimeGiftModel.ins().getTypeInfo()).toEqual([1, 2]);
  // Only the first gift is cut short, to 5 seconds from now; after 7 seconds the second is left
  // alone and the type list disappears.
  world.change(() => (player.state.offers!['steps 1']!.end = world.now + 5));
  world.turnOn(0);
  await game.pass(7000);
  expect([game.front, game.shows('scrType'), game.text('labPrice')]).toEqual(['LimitTimeGiftTips', false, '总价值5130钻石']);
  world.change(() => endOffers(player));
  await game.pass(12_000);
  expect([game.told, Vmgr.getView('LimitTimeGiftTips'), ActivateUtils.checkIsOpen(Func.TIMED_GIFT)]).toEqual([['活动已结束'], undefined, false]);
  // A whole day passes in hourly steps, to show that the client does not start asking the server
  // for gifts again once they have ended.
  for (let hours = 0; hours < 24; hours++) {
    world.turnOn(3600);
    await game.pass(1000);
  }
  expect([4340, 4343].flatMap((id) => game.sent(id))).toEqual([]);
});

test('a gift that comes over another window shows when that closes, and only until the player has seen it', async () => {
  const game = await play({ offers: {} }), { world } = game.world;
  // Raises the Grade while another window is open, so the new gift arrives behind it. The half
  // second lets the model's delayed pop-up begin waiting for a close before the mail window is
  // closed.
  const grow = async (Grade: number) => {
    await game.open('MailView');
    game.world.state.role.numbers.Grade = Grade;
    world.turnOn(0);
    await game.pass(500);
    Vmgr.close('MailView');
    await game.settle();
    return game.front;
  };
  expect(await grow(24)).toBe('LimitTimeGiftTips');
  Vmgr.close('LimitTimeGiftTips');
  // Grade 80 adds a second gift, but the window was already seen, so it does not come by itself
  // again.
  expect(await grow(80)).not.toBe('LimitTimeGiftTips');
});
