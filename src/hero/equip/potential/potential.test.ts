/*
 * Plays scenes with potential pieces in a simulated game. learning builds the world and hands back
 * helpers; the tests then act through windows, model or controller and compare what is shown,
 * sent, told or kept in the bag. Ids follow the order of the pieces passed to learning, and later
 * lookups by id rely on that.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { tapAll } from '../../../../tests/kit/tapAll';
import { BagModel } from '../../../bag/BagModel';
import { frames, touches } from '../../../engine';
import { MainSocket } from '../../../framework/net/MainSocket';
import { Vclose } from '../../../framework/view/ViewMgr';
import { HeroModel } from '../../HeroModel';
import { PotentialCtrl } from './PotentialCtrl';
import { PotentialModel } from './PotentialModel';

const PILL = 10112, PAGE = 2;
const hero = (Id: number, HeroNo: number, Grade = 45, Rare = 6) => ({ Id, HeroNo, Grade, Rare, LockType: 2, ShowItemRed: 1 });
type Piece = readonly [itemNo: number, wearer?: number, place?: number];

/** Two heroes: the first one fights and is shown, with two open places. */
async function learning(pills: number, ...pieces: Piece[]) {
  // Ids count from 1, so [60011, 1, 601], [60001] gives piece 1, worn by hero 1 at 601, and a free
  // piece 2 with an empty WearId and Pos 0.
  const items = pieces.map(([ItemNo, wearer, Pos = 0], i) => ({ Id: i + 1, ItemNo, Amount: 1, Pos, WearId: wearer ? `${wearer}` : '' }));
  // The pills have id 90, apart from the pieces; with 0 pills there is no stack at all.
  const game = await play({
    heroes: { list: [hero(1, 1001), hero(2, 1002)], lastId: 2 },
    lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 },
    bag: { items: [...items, ...(pills ? [{ Id: 90, ItemNo: PILL, Amount: pills }] : [])], lastId: 99 },
    role: { numbers: { Grade: 60, Cash: 1_000_000 } },
  });
  const { heroInfo, heroes } = HeroModel.ins();
  await game.open('HeroFrameView', PAGE, heroes, 0, heroInfo[1]);
  const tap = async (name: string) => {
    game.tap(name);
    await game.settle();
  };
  const cell = (at: number) => new Seen(game.part('poList')).row('list', at);
  const place = async (at: number) => {
    cell(at).tap();
    await game.settle();
  };
  const choose = async (at: number) => {
    game.row('list', at).tap('putOnBtn');
    await game.settle();
  };
  const refuse = async (id: number) => {
    // Has the simulated server turn down a request of this id. In the scenes below this hits one
    // request, and the next one goes through.
    MainSocket.ins.sendMsg(3101, { text: `refuse ${id}` }, () => {});
    await game.settle();
  };
  const places = (id: number) => BagModel.ins().getEquipArrByHeroId(id).map((piece) => [piece.ItemNo, piece.Pos]);
  // The path names hero, place and then the kind used by slotsOf: 1 for something to put on, 2 for
  // a raise. red(1, 601, 2) asks whether the piece of hero 1 at 601 can rise.
  const red = (...path: number[]) => PotentialModel.ins().getRedPoint(1, ...path);
  return { game, tap, cell, place, choose, refuse, places, red, hero: (id: number) => heroInfo[id]! };
}

test('a better piece lights the place, the tab and the list until it is put on; a locked place names its level', async () => {
  const { game, tap, cell, place, choose, refuse, places, red, hero } = await learning(0, [60001, 1, 601], [60021], [60012, 2, 601]);
  const shown = () => [cell(0).shows('imgRed'), cell(1).shows('imgRed'), game.row('listTab', 2).shows('imgRed'), HeroModel.ins().getRedPoint(4, 1)];
  expect(shown().slice(0, 3)).toEqual([true, false, true]);
  // postSlot works out slots only for the heroes in lineUp. Hero 2 is not in it, so nothing lights
  // up for him.
  expect([HeroModel.ins().getRedPoint(4, 1), red(2)]).toEqual([true, false]);
  expect([cell(2).text(), cell(3).text()]).toEqual(['60级解锁', '80级解锁']);
  await place(2);
  // splice(0) reads the messages and empties the list, so the next check counts only new ones.
  expect([game.front, game.told.splice(0)]).toEqual(['HeroFrameView', ['英雄60级达到时解锁']]);

  const attack = hero(1).attr.Ack!;
  await place(0);
  expect([game.front, game.text('scrollContent')]).toEqual(['TipPotential', expect.stringMatching(/卸 下.*更 换.*升 阶/)]);
  // The tip's buttons stand in the order checked above: 0 takes the piece off, 1 changes it, 2
  // raises it.
  new Seen(game.part('grpBtns').at(1)).tap();
  await game.settle();
  expect([game.front, game.text('grpRec')]).toEqual(['PotentialSelectView', expect.stringContaining('推荐神通')]);
  await refuse(979);
  await choose(0);
  // After the refusal the old piece is still worn, one message was told and the picker has closed.
  expect([places(1), game.told.splice(0).length, game.front]).toEqual([[[60001, 601]], 1, 'HeroFrameView']);
  await place(0);
  new Seen(game.part('grpBtns').at(1)).tap();
  await game.settle();
  await choose(0);
  // The 600 of the new piece replaces the 120 of the old one, so attack rises by 480.
  expect([places(1), hero(1).attr.Ack! - attack]).toEqual([[[60021, 601]], 600 - 120]);
  expect(shown().slice(0, 3)).toEqual([false, false, false]);

  // Of one type a hero learns only one.
  await place(1);
  // The free piece is now the old 60001, of the same type as the one at 601, so place 602 must not
  // take it.
  await choose(0);
  expect([places(1), game.told.splice(0)]).toEqual([[[60021, 601]], ['同类型的神通只能穿戴一个']]);
  await place(0);
  new Seen(game.part('grpBtns').at(0)).tap();
  await game.settle();
  // attack was measured with 60001 on, so the bare hero stands 120 below it. The place lights up
  // again because it is empty and free pieces could fill it.
  expect([places(1), hero(1).attr.Ack! - attack, red(1, 601)]).toEqual([[], -120, true]);
  await tap('goBackBtn');
});

test('which places light up', async () => {
  const { red, hero } = await learning(0, [60012, 1, 602], [60021], [60002]);
  const model = PotentialModel.ins();
  const can = (place: number) => model.hasItCanWe(hero(1), place);
  // At 602 lies a better one of its own type; the free attack is of another type.
  expect([can(602), can(601), red(1, 601, 1), red(1, 603)]).toEqual([false, true, true, false]);
  // hasItCanWe does not ask whether a place is open, so 603 counts as fillable; it is checkOpen
  // that keeps its red point dark.
  expect([can(603), model.checkOpen(hero(1), 603)]).toEqual([true, false]);
});

test('a raise takes the piece itself as one; what is missing is made first', async () => {
  const { game, tap, places, refuse, red } = await learning(20, [60011, 1, 601], [60001]);
  expect(red(1, 601, 2)).toBe(true);
  await game.open('PotentialUpView', BagModel.ins().getBagInfoById(1)!);
  // Beyond the piece itself one more 60011 is needed, and the bag holds only a 60001 from which it
  // can be made.
  expect(game.row('listMeterial', 0).text()).toBe('0/1');
  await tap('btnUp');
  // The first tap raised nothing; it turned the window to piece 2, whose 20 pills are all there.
  expect([game.text('labFor'), game.row('listMeterial', 0).text()]).toEqual(['用于升阶破军神通古卷', '20/20']);
  await refuse(976);
  await tap('btnUp');
  // The refusal leaves piece 2 as it was and the window on it, so the next tap simply tries again.
  expect(BagModel.ins().getBagInfoById(2)!.ItemNo).toBe(60001);
  await tap('btnUp');
  // Once the material is made the window returns to piece 1 by itself, now with 1/1.
  expect([BagModel.ins().getBagInfoById(2)!.ItemNo, game.text('labFor'), game.row('listMeterial', 0).text()]).toEqual([60011, '', '1/1']);
  await tap('btnUp');
  // Piece 2 went into the raise and is gone from the bag.
  expect([places(1), BagModel.ins().getBagInfoById(2)]).toEqual([[[60021, 601]], undefined]);
  game.told.length = 0;
  await tap('btnUp');
  // The 20 pills are spent and cannot be made from another piece, so this tap leads to the ways to
  // get them.
  expect([game.front, game.told]).toEqual(['ItemGetWayView', ['悟道丹不足']]);
});

test('two quick taps raise a piece by one rank', async () => {
  // 500 pills and two spare 60011 are laid in so that a shortage is not what holds back a second
  // raise.
  const { game } = await learning(500, [60001, 1, 601], [60011], [60011]);
  await game.open('PotentialUpView', BagModel.ins().getBagInfoById(1)!);
  const { x, y } = game.part('btnUp').toStage(20, 20);
  // Both taps happen without settling in between, so the second falls before the first answer has
  // been handled.
  for (let i = 0; i < 2; i++) {
    touches.down(0, x, y);
    touches.up(0, x, y);
  }
  await game.settle();
  expect([game.sent(976).length, BagModel.ins().getBagInfoById(1)!.ItemNo]).toEqual([1, 60011]);
});

test('after a lost line the pieces are those of the server, and can rise again', async () => {
  const { game, tap, places, hero } = await learning(40, [60001, 1, 601], [60002]);
  await game.open('PotentialUpView', BagModel.ins().getBagInfoById(1)!);
  // game.tap is used without settling, so the line can be cut one frame later, while the request
  // is still under way.
  game.tap('btnUp');
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  const { items } = game.world.state.bag, pills = items.find(({ ItemNo }) => ItemNo === PILL)!.Amount;
  // The expected piece and pills are read from the server's state, so the check holds whether or
  // not the raise got through before the cut.
  expect([places(1), BagModel.ins().getItemNum(PILL)]).toEqual([[[items[0]!.ItemNo, 601]], pills]);
  const attack = hero(1).attr.Ack!;
  await game.open('PotentialSelectView', 602);
  // The picker was opened directly and not by tapping a place, so the chosen place must be set by
  // hand.
  PotentialModel.ins().poSeIndex = 602;
  game.row('list', 0).tap('putOnBtn');
  await game.settle();
  await game.open('PotentialUpView', BagModel.ins().getBagInfoById(2)!);
  await tap('btnUp');
  expect([places(1)[1], hero(1).attr.Ack]).toEqual([[60012, 602], attack]);
});

test('the first hero who comes so far leads to what he can learn, others are only named', async () => {
  const { game } = await learning(0);
  Vclose('HeroFrameView');
  const ctrl = PotentialCtrl.ins(), { heroInfo } = HeroModel.ins();
  PotentialModel.ins().showPanel = true;
  ctrl.openTip(Object.assign(heroInfo[2]!, { Rare: 7 }));
  // Hero 2 does not use up the announcement; it waits for hero 1.
  expect(PotentialModel.ins().showPanel).toBe(true);
  ctrl.openTip(heroInfo[1]!);
  await game.settle();
  expect([game.front, game.text('grpBody')]).toEqual(['ConfirmWin', expect.stringContaining('【神通】')]);
  new Seen(game.part('grpBtns').at(1)).tap();
  await game.settle();
  expect([game.front, game.sent(982).length, HeroModel.ins().currentHeroId]).toEqual(['HeroFrameView', 1, 1]);
  ctrl.openTip(heroInfo[1]!);
  // The second time hero 1 only gets a message: no further 982 is sent.
  expect([game.told.at(-1), game.sent(982).length]).toEqual([expect.stringContaining('已开启神通'), 1]);
});

test('free pieces melt; from every button the player comes back', async () => {
  const { game, tap } = await learning(100, [60001, 1, 601], [60001], [60011]);
  await tap('btnResolve');
  game.row('rarities', 0).tap();
  await tap('btnSmelt');
  new Seen(game.part('grpBtns').at(1)).tap();
  await game.settle();
  // Melting the free 60001 adds 5 pills to the 100; the 60001 that remains is the one hero 1
  // wears.
  expect([game.front, BagModel.ins().getItemNum(PILL), BagModel.ins().getItemNum(60001)]).toEqual(['RewardView', 105, 1]);
  for (const view of ['RewardView', 'PotentialResolveView', 'HeroFrameView'] as const) Vclose(view);
  expect(await tapAll(game, 'PotentialUpView', BagModel.ins().getBagInfoById(1)!)).toContain('btnUp');
  expect(await tapAll(game, 'PotentialIllView', HeroModel.ins().heroInfo[1]!)).toContain('item');
  expect(await tapAll(game, 'PotentialSelectView', 601)).toEqual(expect.arrayContaining(['putOnBtn', 'btnGetWay']));
});
