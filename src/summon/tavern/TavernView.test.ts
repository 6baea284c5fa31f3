/*
 * Plays the tavern in a whole game against a simulated world. A test sets up role, bag and tavern,
 * opens the view, taps parts by name and lets time pass; then it compares the front window, the
 * texts, the draw requests sent as 247 and the models. Chance is pinned where the drawn heroes
 * matter. The helpers wait for the game to settle after each tap, so a test that needs the moment
 * in between must tap by itself.
 */
import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { frames, random } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { HeroModel } from '../../hero/HeroModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { TakeType } from './TavernConst';
import { TavernCtrl } from './TavernCtrl';
import { TavernModel } from './TavernModel';

/**
 * Basic draws of ten take ten of the first item, and advanced ones look for the second; the amount
 * put in the bag decides whether a test has to pay otherwise.
 */
const [BASIC_TICKET, TICKET] = [10001, 10003];
const owned = (ItemNo: number, Amount: number) => ({ items: [{ Id: 1, ItemNo, Amount }], lastId: 1 });
/**
 * The given numbers come last and win over the defaults, so a test can lower the 100 hero places
 * to 14 or 5.
 */
const role = (numbers: Record<string, number>) => ({ numbers: { HeroGridCnt: 100, Grade: 40, ...numbers } });
const diamonds = () => RoleModel.ins().getAttrValue(RoleAttr.RealYuanBao);

/** The first hero of each list is common, the last one legendary. */
const drawing = (which: 'common' | 'legendary') => vi.spyOn(random, 'next').mockReturnValue(which === 'common' ? 0 : 0.9999);

/**
 * Taps one after another and settles in between, so a later name may belong to a window that an
 * earlier tap opened.
 */
async function tap(game: Game, ...buttons: string[]) {
  for (const button of buttons) {
    TavernCtrl.ins().startTime = 0;
    game.tap(button);
    await game.settle();
  }
}

/**
 * Buttons of a question are counted from 0: in these tests 0 declines and 1 agrees.
 */
const answer = async (game: Game, button: number) => {
  game.part('grpBtns').at(button).raise('tap');
  await game.settle();
};

test('a new player draws his first hero for nothing, and waits for the next free draw', async () => {
  const game = await play();
  await game.open('TavernView', TakeType.BASIC);
  drawing('common');
  const before = HeroModel.ins().heroes.length;
  expect([game.shows('grpCost1'), game.text('lblFree'), game.redDot('btnOnce')]).toEqual([false, '首次召唤免费', true]);
  await tap(game, 'btnOnce');
  await game.pass(4000);
  expect([game.front, HeroModel.ins().heroes.length]).toEqual(['TakeCardActionView', before + 1]);
  await tap(game, 'btnClose');
  expect([game.front, game.shows('grpCost1'), game.redDot('btnOnce')]).toEqual(['TavernView', true, false]);
  // The pattern accepts 00:02:00 to 00:02:59, so the 180 seconds that pass next are enough to end
  // the wait.
  expect(game.text('lblFree')).toMatch(/^00:02:\d\d后免费$/);
  await game.pass(180_000);
  expect([game.text('lblFree'), game.shows('grpCost1'), game.redDot('btnOnce')]).toEqual(['首次召唤免费', false, true]);
  // Kept now, because the same label shows the new day's count afterwards.
  const count = game.text('lblTakeCardNum');
  await game.order('day +1');
  await game.pass(61_000);
  expect([count, game.text('lblTakeCardNum')]).toEqual(['本日召唤：1/200', '本日召唤：0/200']);
});

// Nine tickets are one too few, and they are not used in part: after agreeing there are still
// nine, and 3000 diamonds have become 300. That makes the price 2700, so the next ten cannot be
// paid and the shop is offered instead.
test('without tickets ten advanced draws ask for diamonds, and name the gift', async () => {
  // The first draw of all would bring somebody to look at.
  const game = await play({ role: role({ RealYuanBao: 3000, HasYBLottery: 1 }), bag: owned(TICKET, 9), tavern: { advanced: 1 } });
  await game.open('TavernView');
  await tap(game, 'btnTen');
  expect([game.front, game.text('grpBody')]).toEqual(['ConfirmBuyUseMonWin', expect.stringContaining('同时赠送10次召唤')]);
  await answer(game, 0);
  expect([game.sent(247), diamonds()]).toEqual([[], 3000]);
  await tap(game, 'btnTen');
  // Pinned before the answer, since agreeing is what sends the draw.
  drawing('common');
  await answer(game, 1);
  expect([game.sent(247), diamonds(), BagModel.ins().getItemNum(TICKET)]).toEqual([[{ lotteryId: 13, num: 10 }], 300, 9]);
  await game.pass(12000);
  // Again, and there is nothing left to pay with.
  await tap(game, 'btnAgain');
  expect([game.front, game.text('labText')]).toEqual(['ConfirmWin', '钻石不足，是否前往钻石商店购买？']);
});

// Twenty tickets pay for exactly two draws of ten. The last check makes sure that the mark for
// drawing again is cleared and does not reach a later draw.
test('with tickets ten more come without a question and without the opening', async () => {
  const game = await play({ role: role({}), bag: owned(BASIC_TICKET, 20) });
  await game.open('TavernView', TakeType.BASIC);
  drawing('common');
  await tap(game, 'btnTen');
  await game.pass(12000);
  await tap(game, 'btnAgain');
  expect([game.front, game.sent(247).length, BagModel.ins().getItemNum(BASIC_TICKET)]).toEqual(['TakeCardActionView', 2, 0]);
  expect(TavernModel.ins().isAgainTakeCard).toBe(false);
});

// The ten tickets would be enough, so the empty list of requests shows that the missing places
// alone stop the draw before anything is sent.
test('without places for ten heroes the player is led to those whom he can dismiss', async () => {
  const game = await play({ role: role({ HeroGridCnt: 14 }), bag: owned(BASIC_TICKET, 10) });
  await game.open('TavernView', TakeType.BASIC);
  await tap(game, 'btnTen');
  expect([game.front, game.sent(247), game.text('labText')]).toEqual(['ConfirmWin', [], expect.stringContaining('英雄背包已达上限')]);
});

// The ten drawn heroes are gone again by the end, so the number of heroes equals the one from
// before.
test('who is common is dismissed at once where the player wants it, and the refund is shown', async () => {
  const game = await play({ role: role({ AutoDisband: 1 }), bag: owned(BASIC_TICKET, 10) });
  await game.open('TavernView', TakeType.BASIC);
  drawing('common');
  const before = HeroModel.ins().heroes.length;
  await tap(game, 'btnTen');
  await game.pass(12000);
  expect([game.front, HeroModel.ins().heroes.length]).toEqual(['RewardView', before]);
});

// Seven heroes and the drawn one make eight; agreeing brings the number back to seven and sets the
// attribute to 1, the value for automatic dismissal.
test('after a reveal those who are too many can go, and from then on they go by themselves', async () => {
  const guards = [1, 2, 3, 4, 5, 6, 7].map((Id) => ({ Id, HeroNo: 1004, Grade: 1, Rare: 2, LockType: 2, ShowItemRed: 1 }));
  const lineup = { owarlist: [{ hero_id: 1, pos: 1 }] };
  const game = await play({ role: role({}), bag: owned(BASIC_TICKET, 1), heroes: { list: guards, lastId: 7 }, lineup });
  await game.open('TavernView', TakeType.BASIC);
  drawing('common');
  await tap(game, 'btnOnce');
  await game.pass(4000);
  await tap(game, 'btnClose');
  expect([game.front, game.text('labText')]).toEqual(['ConfirmWin', expect.stringContaining('是否开启一键遣散')]);
  await answer(game, 1);
  expect([game.front, HeroModel.ins().heroes.length, RoleModel.ins().getAttrValue(RoleAttr.AutoDisband)]).toEqual(['RewardView', 7, 1]);
});

test('the line is cut while a draw is under way: nothing is drawn twice, and both sides agree', async () => {
  const game = await play({ role: role({}), bag: owned(BASIC_TICKET, 20) });
  await game.open('TavernView', TakeType.BASIC);
  const { world } = game;
  // Taps without the helper, which would settle and let the answer arrive before the line is cut.
  TavernCtrl.ins().startTime = 0;
  game.tap('btnTen');
  frames.frame(16);
  world.cut();
  world.lineIs = 'up';
  await game.pass(8000);
  // The models are compared with the world and not with fixed numbers, so what matters is
  // agreement. A stack that is missing from the world's bag counts as 0.
  const { heroes, bag } = world.state;
  expect(game.sent(247).length).toBe(1);
  expect(HeroModel.ins().heroes.length).toBe(heroes.list.length);
  expect(BagModel.ins().getItemNum(BASIC_TICKET)).toBe(bag.items.find(({ ItemNo }) => ItemNo === BASIC_TICKET)?.Amount ?? 0);
});

// The free draw of lottery 13 is put far into the future. The first tap must send nothing and
// bring the reminder; the two taps after it lead through the choice, which ends with camp 1.
test('after thirty advanced draws the player is reminded to choose a camp, until he has or wants no more of it', async () => {
  const game = await play({ role: role({}), bag: owned(TICKET, 20), tavern: { advanced: 30, freeAt: { 13: 1e10 } } });
  await game.open('TavernView');
  await tap(game, 'btnOnce');
  expect([game.front, game.sent(247)]).toEqual(['TavernCampTipView', []]);
  await tap(game, 'btnGo', 'btnSure');
  expect([game.front, game.world.state.tavern.camp, game.text('comChooseCamp')]).toEqual(['TavernView', 1, expect.stringContaining('几率提升')]);
  // The gift for thirty draws waits.
  await tap(game, 'comReward');
  expect([game.front, game.world.state.tavern.gifts]).toEqual(['RewardView', 1]);
});

// From the third place a step forward wraps to the first, (2 + 1) % 3 = 0; two steps back then
// give 2 and 1. The steps follow without a pause, so slides interrupt each other, and after 600 ms
// the page in front must still rest at 720.
test('the kinds of draws follow each other in a ring', async () => {
  const game = await play();
  const view = await game.open('TavernView', TakeType.FRIENDSHIP);
  view.step(false);
  expect(view._currTakeCardType).toBe(TakeType.BASIC);
  view.step(true);
  view.step(true);
  expect(view._currTakeCardType).toBe(TakeType.ADVANCED);
  await game.pass(600);
  expect(view._middleView[0]!.x).toBe(720);
});

test('every button of the tavern leads somewhere, and back', async () => {
  const game = await play({ role: role({ HeroGridCnt: 5 }) });
  // The tapped buttons may be more than these five, but these must be among them.
  expect(await tapAll(game, 'TavernView')).toEqual(expect.arrayContaining(['btnOnce', 'btnTen', 'btnIntegral', 'btnSetting', 'btnRule']));
});
