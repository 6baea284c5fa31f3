/*
 * Plays the exchange of heroes in a simulated game, from choosing a hero through the proposal to
 * the confirmation. The tests look at the buttons, which tell the stage of the window, at the dew
 * left in the bag and at the messages sent. They also cover refusals, late answers, a lost
 * connection and a window closed halfway.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { type StartOptions, until } from '../../../tests/kit/start';
import { pretend } from '../../framework/event/features';
import { MessageCenter } from '../../framework/event/MessageCenter';
import { tellSetback } from '../../framework/net/setback';
import { Vclose } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { WishingPondModel } from './WishingPondModel';

/**
 * The item the pond is paid with. FIRE costs 5 a time, so 50 become 45 and then 40; LEGEND costs
 * 20.
 */
const DEW = 110028;
/**
 * Passed after each tap, so that the flying copy of the hero has landed and the buttons are up to
 * date before they are checked.
 */
const FLIGHT = 500;
const hero = (Id: number, HeroNo: number, more = {}) => ({ Id, HeroNo, Grade: 1, Rare: 2, LockType: 2, ...more });
const [FIGHTER, FIRE, LOCKED, LEGEND, COMMON, WATER] = [1, 2, 3, 4, 5, 6];
/**
 * COMMON is there to be missing from the list, as the pond does not take him; LOCKED has the one
 * LockType that forbids giving him.
 */
const everybody = [
  hero(FIGHTER, 1005), hero(FIRE, 1009, { Grade: 30 }), hero(LOCKED, 1015, { LockType: 1 }), hero(LEGEND, 1002, { Rare: 4 }),
  hero(COMMON, 1017, { Rare: 1 }), hero(WATER, 1008),
];

let game: Game;
const pond = () => WishingPondModel.ins();
const dew = () => game.world.state.bag.items.find(({ ItemNo }) => ItemNo === DEW)?.Amount ?? 0;
const shown = (): HeroItemInfo[] => game.part('list').rows.items;
/**
 * No button means nobody is chosen, btnTransform alone that somebody is, and the other two that a
 * proposal is open.
 */
const buttons = () => ['btnTransform', 'btnAgain', 'btnConfirm'].filter((name) => game.shows(name));

/**
 * Each call starts a new game, so a test may enter twice with different heroes.
 */
async function enter(list = everybody, Amount = 50, options?: StartOptions) {
  game = await play({
    heroes: { list, lastId: 9 }, lineup: { owarlist: [{ hero_id: FIGHTER, pos: 1 }] },
    campaign: { won: 41 }, role: { numbers: { Grade: 60 } },
    bag: { items: [{ Id: 1, ItemNo: DEW, Amount }], lastId: 1 },
  }, options);
  await game.open('HeroChangeView');
}

async function tap(what: string | number) {
  // A number is the Id of a hero, looked up among the rows now shown; a string is the name of a
  // part.
  if (typeof what === 'string') game.tap(what);
  else game.row('list', shown().findIndex(({ Id }) => Id === what)).tap();
  await game.settle();
  await game.pass(FLIGHT);
}

/** Answers the question in front with one of its buttons. */
async function answer(label: string) {
  new Seen(ConfirmWin.ins()!.btns.find((button) => button.label === label)!).tap();
  await game.settle();
  await game.pass(FLIGHT);
}

test('a proposal outlasts the window; another one can be asked for; who is taken keeps star rank and level', async () => {
  await enter();
  expect([shown().map(({ Id }) => Id).includes(COMMON), buttons()]).toEqual([false, []]);
  await tap(FIRE);
  expect(buttons()).toEqual(['btnTransform']);
  await tap('btnTransform');
  const { heroNo: first } = pond();
  expect([buttons(), [1004, 1015].includes(first), dew()]).toEqual([['btnAgain', 'btnConfirm'], true, 45]);

  Vclose('HeroChangeView');
  await game.settle();
  // Closing clears the choice in the model but not the proposal, which has to come back with the
  // next opening.
  expect(pond().heroRareFirstSelectInfo).toBeNull();
  await game.open('HeroChangeView');
  expect([buttons(), pond().heroRareFirstSelectInfo?.Id, pond().heroRigthSelectInfo?.HeroNo]).toEqual([['btnAgain', 'btnConfirm'], FIRE, first]);
  await tap('slotLeft');
  // splice empties the list of messages, so that a later check sees only new ones.
  expect(game.told.splice(0)).toEqual(['当前还有英雄转换未处理，无法操作其它英雄']);

  await tap('btnAgain');
  const { heroNo: second } = pond();
  expect([second !== first, dew()]).toEqual([true, 40]);
  // He is seen long before the answer.
  game.world.player.visit!.troubles.set(471, 2500);
  await tap('btnConfirm');
  await game.pass(1000);
  const { heroes } = HeroModel.ins();
  expect(heroes.some(({ Id }) => Id === FIRE)).toBe(false);
  expect(heroes.at(-1)).toMatchObject({ HeroNo: second, Grade: 30, Rare: 2 });
  Vclose('HeroCardView');
  Vclose('RewardView');
  await game.settle();
  // The window is free again only when the reward was shown and the confirmation answered,
  // whichever came first.
  expect([buttons(), shown().some(({ HeroNo }) => HeroNo === second), pond().heroNo]).toEqual([[], true, 0]);
});

test('who has moved into the throne since then hands on his own level, not that of the throne', async () => {
  game = await play({
    heroes: { list: [hero(FIRE, 1009, { Grade: 90, BackupGrade: 30 }), hero(WATER, 1008)], lastId: 9 },
    campaign: { won: 41 }, role: { numbers: { Grade: 60 } },
    lineup: { owarlist: [], assist_id: 0 }, pond: { proposal: { heroId: FIRE, heroNo: 1004 } },
  });
  await game.open('HeroChangeView');
  // The preview has to start from BackupGrade, 30, and not from the 90 that he shows in the
  // throne.
  expect(pond().heroRigthSelectInfo?.Grade).toBe(30);
  await tap('btnConfirm');
  expect(HeroModel.ins().heroes.find(({ HeroNo }) => HeroNo === 1004)).toMatchObject({ Grade: 30, BackupGrade: 0 });
});

test('nobody goes who is locked, fights, is bound or is the last one', async () => {
  await enter();
  await tap(LOCKED);
  HeroModel.ins().heroInfo[WATER]!.BingTheVoidSId = 99;
  await tap(WATER);
  expect([game.told.splice(0), buttons()]).toEqual([['英雄已被锁定', '链接英雄不能转换'], []]);
  // A fighter is not turned away with a toast: the check in HeroCtrl opens its own window, and he
  // stays unchosen.
  await tap(FIGHTER);
  expect([game.front, buttons()]).toEqual(['HeroCanDelView', []]);
  await enter([hero(WATER, 1008)]);
  await tap(WATER);
  expect([game.told, buttons()]).toEqual([['最后一个英雄无法选择'], []]);
});

test('somebody else is chosen only when the player lets the proposal go', async () => {
  await enter();
  await tap(FIRE);
  await tap('btnTransform');
  await tap(WATER);
  await answer('关 闭');
  // The first button keeps the proposal, so no cancel message, 505, may have gone out.
  expect([buttons(), game.sent(505)]).toEqual([['btnAgain', 'btnConfirm'], []]);
  await tap(WATER);
  await answer('继 续');
  expect([buttons(), pond().heroRareFirstSelectInfo?.Id, pond().heroNo]).toEqual([['btnTransform'], WATER, 0]);
  // A second tap on the chosen hero lets him go.
  await tap(WATER);
  expect(buttons()).toEqual([]);
});

test('a legendary hero is given after a question; without the means the ways to them open', async () => {
  // 24 pay for one change at 20; the 4 left are too few for another.
  await enter(everybody, 24);
  await tap(LEGEND);
  await tap('btnTransform');
  await answer('取 消');
  expect(game.sent(473)).toEqual([]);
  // Saying no does not silence the question, which comes up again here.
  await tap('btnTransform');
  await answer('确 定');
  expect([buttons(), dew()]).toEqual([['btnAgain', 'btnConfirm'], 4]);
  await tap('btnAgain');
  expect([game.front, dew()]).toEqual(['ItemGetWayView', 4]);
});

test('a second tap before the answer asks nothing; after a refusal he can try again, and has lost nothing', async () => {
  await enter();
  await tap(FIRE);
  // The refusal holds for one request; the next tap on the same button goes through.
  game.world.player.visit!.troubles.set(473, 'no');
  game.tap('btnTransform');
  // The first tap has blocked the body of the window, and tapping a part that cannot be touched
  // throws.
  expect(() => game.tap('btnTransform')).toThrow();
  await game.settle();
  expect([buttons(), dew(), game.sent(473).length]).toEqual([['btnTransform'], 50, 1]);
  await tap('btnTransform');
  game.world.player.visit!.troubles.set(471, 'no');
  await tap('btnConfirm');
  // A refused confirmation leaves all six heroes and the open proposal, so it can be sent again.
  expect([buttons(), game.world.state.heroes.list.length]).toEqual([['btnAgain', 'btnConfirm'], 6]);
  await tap('btnConfirm');
  await game.pass(1000);
  expect(game.world.state.pond.proposal).toBeNull();
});

test('what is refused elsewhere while the new hero comes leaves no old proposal behind', async () => {
  await enter();
  await tap(FIRE);
  await tap('btnTransform');
  // Tapped without the helper, which would let the whole exchange finish before the setback below.
  game.tap('btnConfirm');
  await until(() => !pond().heroNo);
  // A setback wakes the window whoever caused it, here between the confirmation and the end of the
  // show.
  tellSetback();
  await game.pass(1000);
  expect([buttons(), pond().heroRigthSelectInfo]).toEqual([[], null]);
});

test('the new hero is seen in the midst of the whirl; nothing can be touched before', async () => {
  // With skeletons the whirl really takes time, so the model knows the new hero before the buttons
  // change.
  await enter(everybody, 50, { skeletons: true });
  await tap(FIRE);
  game.tap('btnTransform');
  await game.settle();
  expect([pond().heroNo > 0, buttons()]).toEqual([true, ['btnTransform']]);
  expect(() => game.tap('btnTransform')).toThrow();
  await game.pass(300);
  expect(buttons()).toEqual(['btnAgain', 'btnConfirm']);
});

test('the line is lost or the window closed while the pond works: the proposal is there when he comes back', async () => {
  await enter();
  await tap(FIRE);
  game.tap('btnTransform');
  Vclose('HeroChangeView');
  await game.settle();
  await game.open('HeroChangeView');
  expect([buttons(), dew()]).toEqual([['btnAgain', 'btnConfirm'], 45]);

  game.tap('btnAgain');
  await game.pass(32);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(9000);
  await game.open('HeroChangeView');
  // Whether a second request went out before the cut is left open, so the price follows the number
  // sent: one leaves 45, two leave 40.
  expect([buttons(), pond().heroNo, dew()]).toEqual([['btnAgain', 'btnConfirm'], game.world.state.pond.proposal!.heroNo, 50 - 5 * game.sent(473).length]);
});

test('a hero in the throne is given when it has let him go', async () => {
  await enter();
  const asked: number[] = [];
  pretend('JadeThroneHelp', { showThroneTaskOutTips: (yes: () => void) => yes() });
  pretend('JadeThroneCtrl', { requeseTakeoutSlot: (id: number) => asked.push(id) });
  HeroModel.ins().heroInfo[WATER]!.BackupGrade = 7;
  await tap(WATER);
  // Asking is not enough: until the throne reports back, nobody is chosen and his BackupGrade
  // stays 7.
  expect([asked, buttons(), HeroModel.ins().heroInfo[WATER]!.BackupGrade]).toEqual([[WATER], [], 7]);
  MessageCenter.ins().dispatch('JadeThroneModel.postTakeOutSlot', { seq: 1 });
  await game.settle();
  await game.pass(FLIGHT);
  expect(buttons()).toEqual(['btnTransform']);
  for (const name of ['JadeThroneHelp', 'JadeThroneCtrl']) pretend(name, null);
});
