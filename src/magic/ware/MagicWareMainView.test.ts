/*
 * Plays the ware windows against a sandbox world. Each test starts a game from a given player
 * state, opens a window by name and taps its parts, then compares the model, the front window and
 * the shown texts. Answers come later than taps, so the tests let the game settle or time pass
 * before they read a result.
 */
import { expect, test } from 'vitest';
import { magicSlice } from '../../../sandbox/magic/wares';
import { charge } from '../../../sandbox/shop/orders';
import { play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { stage, touches } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { MagicModel } from '../MagicModel';

const campaign = { won: 40, last: 0, taken: [] };
const role = { numbers: { Grade: 60, Cash: 10_000_000 } };
/**
 * Turns { 180011: 60, 200701: 400 } into two items with the Ids 1 and 2, and lastId 2.
 * Object.entries gives the keys as strings, hence Number(no).
 */
const bagOf = (stacks: Record<number, number>) => {
  const items = Object.entries(stacks).map(([no, Amount], i) => ({ Id: i + 1, ItemNo: Number(no), Amount }));
  return { items, lastId: items.length };
};

test('a ware wakes, rises and gains a star; each makes the heroes stronger, and is told', async () => {
  const game = await play({ campaign, role, bag: bagOf({ 180011: 60, 200701: 400 }) }), model = MagicModel.ins();
  // The list starts with the strength before the first tap, so waking the ware has to raise it
  // too.
  const powerOf = () => HeroModel.ins().heroes[0]!.Score!, powers = [powerOf()];
  await game.open('MagicWareMainView');
  // Taps the button, waits for the answer, notes the strength and checks the front window. A
  // success window is closed again, so that the next tap reaches the button of the pane.
  const go = async (front: string) => {
    game.tap('btnGo');
    await game.settle();
    powers.push(powerOf());
    expect(game.front).toBe(front);
    if (front !== 'MagicWareMainView') Vclose(Vmgr.getTop()!);
  };
  expect(game.redDot('btnGo')).toBe(true);
  await go('MagicWareActiveSucView');
  // The ware is awake now and the rise tab is still the first, so this tap raises the grade from 1
  // to 2.
  await go('MagicWareMainView');
  game.part('rises').selectedIndex = 1;
  // Four small steps leave the pane in front; the fifth tap completes the star, which takes Star
  // from 1 to 2 and SmallStarLv back to 0.
  for (let i = 0; i < 4; i++) await go('MagicWareMainView');
  await go('MagicWareStrengSucView');
  expect(model.getMagicInfoById(1001)!.MagicInfo).toEqual({ MagicNo: 1001, Grade: 2, Star: 2, SmallStarLv: 0 });
  // The set drops equal values and the sort puts the rest in ascending order, so the lists match
  // only if each of the eight strengths is greater than the one before.
  expect(powers).toEqual([...new Set(powers)].sort((a, b) => a - b));
  expect(model.role_grade).toBe(2);
});

test('two wares of the needed star resonate; the box eats medicine up to the cap of the levels, and says so', async () => {
  const game = await play({ campaign, role, magic: magicSlice.start('gods') as object, bag: bagOf({ 200702: 100 }) }), model = MagicModel.ins();
  await game.open('MagicWareGMingView', 1003);
  game.row('list', 0).tap('btnAct');
  await game.settle();
  expect([game.front, model.mboxresonancesinfo]).toEqual(['MagicWareGMingSucView', [2]]);
  await game.open('MagicWareMainView', 2);
  expect(model.allMedicineNum).toBe(60);
  game.part('amount').value = 60;
  game.tap('btnEat');
  await game.settle();
  expect([model.medicineNum, game.shows('btnEat'), game.text('labMost')]).toEqual([60, false, '已达食用上限，提升法宝等级可继续食用']);
  // Sets the count in the model back to 0, so the button shows again although 60 were eaten; the
  // next tap then ends in the message about the cap.
  model.updataMedicineNum(0);
  await game.settle();
  game.tap('btnEat');
  await game.settle();
  expect([game.told, game.shows('btnEat')]).toEqual([['聚灵丹已达食用上限'], true]);
});

test('a ware that comes in a pack of the first days leads there until the pack is bought', async () => {
  const game = await play({ campaign, role, offers: {} }), { player, world } = game.world;
  await game.open('MagicWareMainView');
  // Finds the row by the ware's number, because its position depends on how the model sorts the
  // list.
  const choose = async (ware: number) => {
    game.row('wares', game.part('wares').rows.items.findIndex(({ Id }: { Id: number }) => Id === ware)).tap();
    await game.pass(500);
    return game.shows('btnGift');
  };
  // giftOf knows no gift for 1008, so the button stays hidden; 1007 is the limited gift, with just
  // under seven days left.
  expect([await choose(1008), await choose(1007), game.text('labGift')]).toEqual([false, true, '礼包剩余 6天23小时']);
  game.tap('btnGift');
  await game.settle();
  expect(game.front).toBe('KaiFuPrivilegeView2');
  world.change(() => void charge(player, 2129));
  await game.settle();
  // Closes whatever the purchase has opened, one window after the other, until the pane can be
  // seen again.
  while (game.front !== 'MagicWareMainView') await leave(game);
  expect(game.shows('btnGift')).toBe(false);
});

test('when the time of that pack is over, nothing leads there any more', async () => {
  const game = await play({ campaign, role, offers: {} });
  // Five seconds before seven days are over the gift still shows; the wait of 10,000 ms below goes
  // past its end.
  game.world.world.turnOn(7 * 86_400 - 5);
  await game.open('MagicWareMainView', 0, 1007);
  const before = game.shows('btnGift'), strip = game.part('strip'), wares = game.part('wares');
  // The place behind the chosen ware must not lie beyond the right edge of the strip, which proves
  // that opening with a ware scrolls to it.
  expect(wares.placeOf(wares.selectedIndex + 1)).toBeLessThanOrEqual(strip.scrollX + strip.width);
  await game.pass(10_000);
  expect([before, game.shows('btnGift'), game.text('labGift')]).toEqual([true, false, '']);
});

test('while the answer is late the box eats once, whatever comes into the bag before it', async () => {
  const game = await play({ campaign, role, magic: magicSlice.start('gods') as object, bag: bagOf({ 200702: 9 }) });
  await game.open('MagicWareMainView', 2);
  // Holds back the answer to message 2269 for 3000 ms, which is the one that eating sends.
  MainSocket.ins.sendMsg(3101, { text: 'late 3000 2269' }, () => {});
  await game.settle();
  const { x, y } = game.part('btnEat').toStage(20, 20);
  // Three touches with 30 frames of 16 ms after each take 1440 ms, so all of them fall before the
  // late answer.
  for (let i = 0; i < 3; i++) {
    touches.down(0, x, y);
    touches.up(0, x, y);
    for (let frame = 0; frame < 30; frame++) await passFrame(16);
  }
  await game.pass(3000);
  // Nine medicines would allow more, so one message and one eaten show that the later touches were
  // held off; touchesOn shows that input is back afterwards.
  expect([game.sent(2269).length, MagicModel.ins().medicineNum, stage.touchesOn]).toEqual([1, 1, true]);
});

test('a place opens when its conditions are met; each pays once, at the latest then', async () => {
  // Place 1 alone is open and holds ware 1003, which leaves place 2 as the next one to unlock.
  const magic = { ...(magicSlice.start('gods') as object), open: [1], box: { 1: 1003 } };
  const game = await play({ campaign, role, magic, bag: bagOf({ 200703: 1 }) }), model = MagicModel.ins();
  await game.open('MagicWareBoxUnlockView');
  for (let i = 0; i < 2; i++) {
    game.row('list', i).tap('btnTake');
    await game.settle();
    while (game.front !== 'MagicWareBoxUnlockView') Vclose(Vmgr.getTop()!);
  }
  expect(model.conditionReward.map(({ conditionId }) => conditionId)).toEqual([[], [1, 2], []]);
  game.tap('btnUnlock');
  await game.settle();
  expect([model.mboxposinfo, game.told, game.front]).toEqual([[1, 2], ['已开启该协战位'], 'RewardView']);
  Vclose('RewardView');
  // With the reward closed the unlock window isn't in front either: it has gone with the
  // unlocking.
  expect(game.front).toBe('AirShipView');
});

test('whatever the player taps, he comes back', async () => {
  const game = await play({ campaign, role, magic: magicSlice.start('gods') as object });
  // arrayContaining asks only that these names are among the tapped ones, so further buttons don't
  // break the test.
  expect(await tapAll(game, 'MagicWareMainView')).toEqual(expect.arrayContaining(['btnGo', 'btnTip', 'btnGMing', 'skillMain']));
  expect(await tapAll(game, 'MagicWareMainView', 1)).toEqual(expect.arrayContaining(['btnAll', 'btnAdjust', 'btnHalo', 'item3']));
});
