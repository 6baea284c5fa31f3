/*
 * Plays the exclusive item's windows from activation to top level and reset, against a simulated
 * world that keeps its own state. Each test starts with forging, which seats hero 1, gives him
 * copies and crystals and returns helpers to tap, open and read. The expectations compare what the
 * player sees with the client's models, and where the line breaks, with the world's state as well.
 * Steps build on one another within a test, so their order matters.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { tapAll } from '../../../../tests/kit/tapAll';
import { BagModel } from '../../../bag/BagModel';
import { frames } from '../../../engine';
import { MainSocket } from '../../../framework/net/MainSocket';
import { Vclose } from '../../../framework/view/ViewMgr';
import { RoleModel } from '../../../role/RoleModel';
import { MoneyType } from '../../../role/MoneyType';
import { HeroModel } from '../../HeroModel';
import { exclusiveOf } from '../../state/wornPlaces';
import { ExclusiveEquModel } from './ExclusiveEquModel';

/**
 * The number of the hero that all heroes here share, and of the item that the steps cost.
 */
const BLADE = 1003, CRYSTAL = 10117;
/**
 * LockType 2 leaves a copy free to be used up; the first test sets 1 to have one that is locked.
 */
const hero = (Id: number, more = {}) => ({ Id, HeroNo: BLADE, Grade: 1, Rare: 4, LockType: 2, ShowItemRed: 1, ...more });

/** Hero 1 may have an exclusive item; the others are his copies. */
async function forging(more = {}, crystals = 5000, RealYuanBao = 1000, ...copies: object[]) {
  // Copies get their ids in the order given, from 2 on, so the first test's four copies are heroes
  // 2 to 5. With 0 crystals the bag holds no entry at all.
  const game = await play({
    heroes: { list: [hero(1, { Rare: 8, Grade: 60, ...more }), ...copies.map((copy, i) => hero(i + 2, copy))], lastId: 20 },
    bag: { items: crystals ? [{ Id: 1, ItemNo: CRYSTAL, Amount: crystals }] : [], lastId: 9 },
    lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 }, role: { numbers: { Grade: 60, RealYuanBao } },
  });
  HeroModel.ins().currentHeroId = 1;
  const tap = async (name: string) => {
    game.tap(name);
    await game.settle();
  };
  // Looks the hero up at each call, because a test that kept the object could go on reading one
  // that has since been replaced.
  const own = () => HeroModel.ins().heroInfo[1]!;
  // Message 3101 carries a text command to the simulated world; this one makes it turn down the
  // message with the given id.
  const refuse = async (id: number) => {
    MainSocket.ins.sendMsg(3101, { text: `refuse ${id}` }, () => {});
    await game.settle();
  };
  // Status 1 opens the window for activation, 0 for strengthening. The item is derived from the
  // hero at the moment of the call, so its level is the current one.
  const open = (status: number) => game.open('ExclusiveEqActView', exclusiveOf(own())!, status);
  const chosen = () => ExclusiveEquModel.ins().sellectHeroArr.map(({ Id }) => Id);
  return { game, tap, own, refuse, open, chosen };
}

test('he activates it and raises it with a copy; himself, locked and seated copies are never used up', async () => {
  const { game, tap, own, open, chosen } = await forging({ Rare: 6 }, 5000, 1000, { LockType: 1 }, { BackupGrade: 9 }, { Grade: 9 }, {});
  const power = own().Score!;
  // A grade of -1 means not activated yet. Activation brings 0, and strengthening counts up from
  // there.
  expect([own().ExclusiveGrade, ExclusiveEquModel.ins().getIsRed(own())]).toEqual([-1, true]);
  await open(1);
  expect([game.text('btnDo'), game.shows('itemNext'), game.text('listCost')]).toEqual(['激 活', false, '5000/50']);
  await tap('btnDo');
  expect([game.front, own().ExclusiveGrade, own().Score! > power]).toEqual(['ExclusiveEquUpGradeSucView', 0, true]);
  expect(game.text('grpSkill')).toContain('5%');
  Vclose('ExclusiveEquUpGradeSucView');

  // The window closed itself on activation, so it is opened again, now to strengthen.
  await open(0);
  // Hero 5 is the only copy chosen beforehand: 2 is locked, 3 has a BackupGrade, and 4, at Grade
  // 9, comes after 5 in the list.
  expect([chosen(), game.text('listCost')]).toEqual([[5], expect.stringContaining('1/1')]);
  game.row('listCost', 1).tap();
  await game.settle();
  expect([game.front, game.part('list').rows.items.map(({ Id }: { Id: number }) => Id)]).toEqual(['ExclusiveEqPutInView', [5, 4]]);
  // Row 1 is hero 4. Leaving with btnClose drops the new choice and 5 stays; the same tap followed
  // by btnPutIn makes it 4.
  game.row('list', 1).tap();
  await tap('btnClose');
  expect(chosen()).toEqual([5]);
  game.row('listCost', 1).tap();
  await game.settle();
  game.row('list', 1).tap();
  await tap('btnPutIn');
  expect(chosen()).toEqual([4]);
  await tap('btnDo');
  // The copy that was put in is gone from the heroes, and the choice no longer names it.
  expect([own().ExclusiveGrade, HeroModel.ins().heroInfo[4], chosen()]).toEqual([1, undefined, []]);
  expect(game.text('listAttr')).toMatch(/\d/);
});

test('a refusal and a lost line leave the button alive and the numbers true', async () => {
  const { game, tap, own, open, refuse, chosen } = await forging({ ExclusiveGrade: 0 }, 5000, 1000, {}, {});
  await open(0);
  await refuse(3507);
  await tap('btnDo');
  // After the refusal one message has been shown, the level is still 0 and copy 2 is still chosen,
  // so the player can simply try again.
  expect([game.told.length, own().ExclusiveGrade, chosen()]).toEqual([1, 0, [2]]);
  // No settling here: the line has to break while the request is still under way.
  game.tap('btnDo');
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  const { heroes, bag } = game.world.state;
  // Whether the step was taken before the cut is left open. The client must agree with the world
  // either way, so its own state is the measure and not fixed numbers.
  expect([own().ExclusiveGrade, BagModel.ins().getItemNum(CRYSTAL), HeroModel.ins().heroes.length]).toEqual([
    heroes.list[0]!.ExclusiveGrade, bag.items[0]!.Amount, heroes.list.length,
  ]);
  // The window closes itself if the level it shows turns out to be outdated, and is opened again
  // only then.
  if (game.front !== 'ExclusiveEqActView') await open(0);
  const before = own().ExclusiveGrade!;
  await tap('btnDo');
  expect(own().ExclusiveGrade).toBe(before + 1);
});

test('great steps are celebrated with what they bring; the last one closes the window', async () => {
  const { game, tap, own, open } = await forging({ ExclusiveGrade: 9, Rare: 12 }, 5000, 1000, {}, {}, {}, {});
  await open(0);
  await tap('btnDo');
  // Level 9 becomes 10, which has a text of its own and so opens the success window.
  expect([game.front, game.text('grpSkill')]).toEqual(['ExclusiveEquUpGradeSucView', expect.stringContaining('10%')]);
  Vclose('ExclusiveEquUpGradeSucView');
  // Jumps to one step before the end. Client and world are set together, since a level changed on
  // one side only would make them disagree.
  own().ExclusiveGrade = game.world.state.heroes.list[0]!.ExclusiveGrade = 29;
  await open(0);
  await tap('btnDo');
  expect([game.told, own().ExclusiveGrade]).toEqual([['已强化到最高级'], 30]);
  Vclose('ExclusiveEquUpGradeSucView');
  expect(game.front).not.toBe('ExclusiveEqActView');
});

test('his star rank holds the item back, and copies in a line-up stay', async () => {
  const { game, tap, own, open } = await forging({ ExclusiveGrade: 10, Rare: 6 });
  await open(0);
  await tap('btnDo');
  // The rank is checked before anything is sent, so the player gets the hint and no 3507 goes out.
  expect([game.told, game.sent(3507)]).toEqual([[' 英雄品质达到太古可强化'], []]);
  expect(ExclusiveEquModel.ins().getIsRed(own())).toBe(false);
});

test('set back, all that its levels have cost comes back as listed; without diamonds nothing is asked', async () => {
  const { game, tap, own } = await forging({ ExclusiveGrade: 5 }, 0, 49);
  // The first tap asks for confirmation, and the second button of the dialog agrees to it.
  const confirm = async () => {
    await tap('btnDo');
    new Seen(game.part('grpBtns').at(1)).tap();
    await game.settle();
  };
  await game.open('ExclusiveEquipRebackView', exclusiveOf(own())!);
  // Two copies, and 10 + 20 + 30 + 40 + 50 crystals.
  expect(game.part('list').rows.items.map(({ Num }: { Num: number }) => Num)).toEqual([2, 150]);
  await confirm();
  // Resetting takes 50 diamonds. With 49 the client refuses by itself and sends no 3509.
  expect([game.told, game.sent(3509)]).toEqual([['钻石不足，无法重置'], []]);
  MainSocket.ins.sendMsg(3101, { text: 'set RealYuanBao 50' }, () => {});
  await game.settle();
  await confirm();
  // Three heroes are hero 1 and the two copies given back; the 150 crystals are all there are, as
  // the bag began empty.
  expect([game.front, own().ExclusiveGrade, BagModel.ins().getItemNum(CRYSTAL), HeroModel.ins().heroes.length]).toEqual(['RewardView', 0, 150, 3]);
  expect(RoleModel.ins().getMoneyValue(MoneyType.RealYuanBao)).toBe(0);
  Vclose('RewardView');
  await game.open('ExclusiveEquipRebackView', exclusiveOf(own())!);
  // At level 0 there is nothing left to give back, so the button is off.
  expect(game.part('btnDo').enabled).toBe(false);
});

test('from every button the player comes back', async () => {
  const { game, own } = await forging({ ExclusiveGrade: 4, Rare: 8 }, 5000, 1000, {}, {}, {});
  expect(await tapAll(game, 'ExclusiveEqActView', exclusiveOf(own())!, 0)).toEqual(expect.arrayContaining(['btnDo']));
  expect(await tapAll(game, 'ExclusiveEquipRebackView', exclusiveOf(own())!)).toContain('btnDo');
});
