import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { tapAll } from '../../../../tests/kit/tapAll';
import { BagModel } from '../../../bag/BagModel';
import { touches } from '../../../engine';
import { MainSocket } from '../../../framework/net/MainSocket';
import { Vclose, Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { HeroModel } from '../../HeroModel';
import { FavorModel } from './FavorModel';

const [CAKE, WINE, LUTE] = [10051, 10052, 200401];
const SWORDSMAN = 1001;

async function friend(items: Record<number, number>, feel = {}) {
  const stacks = Object.entries(items).map(([no, Amount], i) => ({ Id: i + 1, ItemNo: Number(no), Amount }));
  const heroes = { [SWORDSMAN]: { grade: 1, exp: 0, gifts: {}, taken: [], ...feel } };
  const game = await play({
    bag: { items: stacks, lastId: 99 }, favour: { heroes, all: { grade: 0, exp: 0 }, heard: [] },
    campaign: { won: 45, last: 0, taken: [] }, role: { numbers: { Grade: 80 } },
  });
  await game.open('FavorHeroMainWin', 0, FavorModel.ins().getHeroAry, 0, true);
  return Object.assign(game, {
    give: async () => {
      game.tap('btnGive');
      await game.settle();
    },
    order: async (text: string) => {
      MainSocket.ins.sendMsg(3101, { text }, () => {});
      await game.settle();
    },
  });
}

function hold(game: Game) {
  const button = game.part('btnGive'), { x, y } = button.toStage(button.width / 2, button.height / 2);
  touches.down(0, x, y);
  return async () => {
    touches.up(0, x, y);
    await game.settle();
  };
}

const given = (game: Game) => game.sent(1318).map(({ item_no }) => item_no);

test('gifts fill the bar and lift the hero; a held button ends at a new grade, and the next tap gives again', async () => {
  const game = await friend({ [CAKE]: 30, [WINE]: 1 }), [hero] = HeroModel.ins().getHeroAry(SWORDSMAN), before = hero!.attr.MaxHp!;
  await game.give();
  expect([given(game), game.text('labGrade'), game.text('barExp')]).toEqual([[CAKE], '好感度 1', '10/64']);
  game.row('listGift', 1).tap();
  await game.give();
  expect([given(game), hero!.attr.MaxHp! > before]).toEqual([[CAKE, WINE], true]);
  const letGo = hold(game);
  await game.pass(3000);
  expect([given(game).slice(2), game.text('labGrade'), game.front]).toEqual([[CAKE, CAKE, CAKE, CAKE], '好感度 2', 'FavorHeroUpgradeView']);
  await letGo();
  Vclose('FavorHeroUpgradeView');
  await game.settle();
  expect(given(game)).toHaveLength(6);
  await game.give();
  expect(given(game)).toHaveLength(7);
});

test('a hold ends when the window goes, at the limit, without gifts, and after a refusal', async () => {
  const game = await friend({ [WINE]: 40 }, { grade: 9, gifts: { [WINE]: 14 } });
  await game.order('refuse 1318');
  let letGo = hold(game);
  await game.pass(2000);
  await letGo();
  expect([given(game), FavorModel.ins().feelOf(SWORDSMAN).Exp]).toEqual([[WINE], 0]);
  letGo = hold(game);
  await game.pass(2000);
  await letGo();
  // A hero of that rank takes sixteen in all.
  expect([given(game).length, BagModel.ins().getItemNum(WINE), game.front]).toEqual([3, 38, 'FavorHeroMainWin']);
  await game.give();
  expect([given(game).length, game.told.at(-1)]).toEqual([3, '该道具已超出赠送数量上限，升级英雄品质可提高赠送上限']);
  letGo = hold(game);
  Vclose('FavorHeroMainWin');
  await game.pass(2000);
  await letGo();
  expect(given(game)).toHaveLength(3);
});

test('a gift that is used up gives way to the next one that he takes; the last one leads to where more are', async () => {
  const game = await friend({ [WINE]: 1, [LUTE]: 1 }, { grade: 9 });
  const letGo = hold(game);
  await game.pass(2000);
  await letGo();
  expect([given(game), game.front]).toEqual([[WINE, LUTE], 'FavorHeroMainWin']);
  await game.give();
  expect([given(game).length, game.told, game.front]).toEqual([2, ['道具不足'], 'ItemGetWayView']);
});

test('with the box ticked one tap fills the grade, and the fifth brings something in return', async () => {
  const game = await friend({ [CAKE]: 99 }, { grade: 4, exp: 100 });
  game.tap('cBoxOne');
  await game.settle();
  expect(RoleModel.ins().getAttrValue(RoleAttr.HeroFellState)).toBe(1);
  await game.give();
  expect([BagModel.ins().getItemNum(CAKE), game.front]).toEqual([99 - 9 + 10, 'FavorHeroUpgradeView']);
  Vclose('FavorHeroUpgradeView');
  await game.settle();
  expect([game.front, game.row('list', 0).text().length > 0]).toEqual(['FavorRewardView', true]);
});

test('who rises while the player looks at another one is named', async () => {
  const game = await friend({ [CAKE]: 99 }, { grade: 4, exp: 100 }), name = game.text('labName');
  game.tap('cBoxOne');
  await game.order('late 3000 1318');
  game.tap('btnGive');
  game.tap('rightBtn');
  await game.settle();
  expect(new Seen(Vmgr.getView('FavorHeroUpgradeView')!).text()).toContain(name);
});

test('the arrows walk in a circle, his lines are kept, and each reward is taken once', async () => {
  const game = await friend({}, { grade: 4 }), heroes = FavorModel.ins().getHeroAry, name = () => game.text('labName');
  game.tap('leftBtn');
  await game.settle();
  expect(name()).toBe(heroes.at(-1)!.config!.Name);
  game.tap('rightBtn');
  await game.settle();
  expect(name()).toBe(heroes[0]!.config!.Name);
  game.tap('gpTouch');
  await game.settle();
  expect([game.shows('gpGift'), game.text('labWords').length > 0, game.sent(2292)]).toEqual([false, true, [{ id: expect.any(Number) }]]);
  expect(FavorModel.ins().getRedPoint(1, SWORDSMAN, 2)).toBe(true);
  game.tap('btnLook');
  await game.settle();
  for (const row of [0, 1]) {
    game.row('list', row).tap('btnTake');
    await game.settle();
    Vclose('RewardView');
    await game.settle();
  }
  expect([game.sent(1314).map(({ grade }) => grade), FavorModel.ins().getRedPoint(1, SWORDSMAN)]).toEqual([[2, 4], false]);
});

test('a hero who has become a god can be shown as he was', async () => {
  const god = { Id: 1, HeroNo: SWORDSMAN, Rare: 21, Grade: 200, LockType: 2, ShowItemRed: 1, GodFashion: 1 };
  const game = await play({ heroes: { list: [god], lastId: 1 } });
  await game.open('FavorHeroMainWin', 0, HeroModel.ins().heroes, 0, true);
  game.tap('btnGod');
  await game.settle();
  expect([game.sent(1799), HeroModel.ins().heroes[0]!.GodFashion]).toEqual([[{ heroNo: SWORDSMAN, status: 0 }], 0]);
});

test('without a hero there is no window', async () => {
  const game = await friend({});
  Vopen('FavorHeroMainWin', 7, [], 0, true);
  await game.settle();
  expect(game.front).toBe('AirShipView');
});

test('everything in the windows of favour can be tapped', async () => {
  const game = await friend({ [CAKE]: 9 });
  expect(await tapAll(game, 'FavorHeroMainWin', 0, FavorModel.ins().getHeroAry, 0, true)).toContain('btnGive');
  expect(await tapAll(game, 'FavorView')).toContain('comHeart');
});
