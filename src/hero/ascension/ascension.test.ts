import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { BagModel } from '../../bag/BagModel';
import { stage } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose } from '../../framework/view/ViewMgr';
import { RoleModel } from '../../role/RoleModel';
import { HeroModel } from '../HeroModel';
import type { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { ImmortalCtrl } from './ImmortalCtrl';
import { ImmortalHelper } from './ImmortalHelper';
import { ImmortalModel } from './ImmortalModel';

const RARE_PAGE = 1;
const [RUNE, STONE, CARD] = [200201, 100005, 10078];
const [SWORD, WAVE] = [1001, 1002];
const all = [1, 2, 3, 4, 5, 6, 7];

const hero = (Id: number, HeroNo: number, Rare: number, more = {}) =>
  ({ Id, HeroNo, Rare, Grade: 60, LockType: 2, ShowItemRed: 1, ...(Rare > 18 && { GodFashion: 1 }), ...more });
const copies = (from: number, HeroNo: number, Rare: number, count: number) =>
  Array.from({ length: count }, (_, i) => hero(from + i, HeroNo, Rare, { Grade: 1 }));

interface Begin {
  heroes?: ReturnType<typeof hero>[];
  runes?: Record<number, { id: number; slots: number[] }[]>;
  won?: number;
  diamonds?: number;
  skeletons?: boolean;
}

/** Somebody with gods among his heroes, and what they need; he looks at the first one. */
async function begin({ heroes = [hero(1, SWORD, 20), hero(2, WAVE, 20)], runes = {}, won = 0, diamonds = 1000, skeletons = false }: Begin) {
  const game = await play({
    heroes: { list: [...heroes, ...copies(11, SWORD, 4, 4), ...copies(21, WAVE, 4, 2)], lastId: 99 },
    bag: { items: [[RUNE, 999], [STONE, 999], [CARD, 2]].map(([ItemNo = 0, Amount = 0], i) => ({ Id: i + 1, ItemNo, Amount })), lastId: 9 },
    role: { numbers: { Grade: 60, RealYuanBao: diamonds } },
    ascension: { runes, taken: {}, seen: {}, won },
  }, { skeletons });
  const { heroInfo, heroes: list } = HeroModel.ins();
  await game.open('HeroFrameView', RARE_PAGE, list, 0, heroInfo[1]);
  const tap = async (name: string) => {
    game.tap(name);
    await game.settle();
  };
  /** Chooses a page of what a god can become. */
  const turnTo = async (page: string) => {
    const at = game.part('tabs').rows.items.findIndex(({ title }: { title: string }) => title === page);
    game.row('tabs', at).tap();
    await game.settle();
  };
  const command = async (text: string) => {
    MainSocket.ins.sendMsg(3101, { text }, () => {});
    await game.settle();
  };
  return { game, tap, turnTo, command, model: ImmortalModel.ins(), heroInfo };
}

test('a rune is lit with heroes whom the player chooses; they are gone, and the next slot waits', async () => {
  const { game, tap, turnTo, model, heroInfo } = await begin({ runes: { 1: [{ id: 1, slots: [2, 3, 4, 5, 6, 7] }] } });
  const before = heroInfo[1]!.Score;
  await turnTo('天道');
  await tap('slot1');
  await tap('btnUnlock');
  expect(game.told.splice(0)).toEqual(['激活所需材料不足']);
  game.row('listCost', 0).tap();
  await game.settle();
  // What was chosen is forgotten unless it is put in.
  game.row('slotsList', 1).tap();
  await game.settle();
  expect([model.sellectHeroArr.length, game.text('labCount')]).toEqual([1, '已选择：1/1']);
  Vclose('ImmorRunePutInHeView');
  await game.settle();
  expect(model.sellectHeroArr).toEqual([]);
  game.row('listCost', 0).tap();
  await game.settle();
  game.row('slotsList', 1).tap();
  await tap('btnPutIn');
  const [chosen] = model.sellectHeroArr;
  game.tap('btnUnlock');
  await tap('btnUnlock');
  expect([heroInfo[chosen!.Id], model.sellectHeroArr, model.getActRuneCnt(1)]).toEqual([undefined, [], 1]);
  expect(heroInfo[1]!.Score).toBeGreaterThan(before);
  expect(heroInfo[1]!.ExtraPassSkills).toContain(9020011);
  await tap('btnNext');
  expect([model.sellWenId, model.selRune]).toEqual([2, null]);
  expect(game.told).toEqual([]);
});

test('two cards of a kind go as one entry, and the answer for another hero leaves the page as it is', async () => {
  const { game, turnTo, command, model } = await begin({ runes: { 1: [1, 2, 3].map((id) => ({ id, slots: id < 3 ? all : [] })) } });
  await turnTo('天道');
  expect(model.sellWenId).toBe(3);
  model.postSellectRune({ id: 3, slot: 1, isOpen: false });
  await game.settle();
  game.row('listCost', 0).tap();
  await game.settle();
  for (let i = 0; i < 2; i++) {
    const { items } = game.part('slotsList').rows;
    const isCard = (one: HeroUpRareCostItem | null) => !!one?.itemNo && model.getIndexInSelectDatasMap(one) < 0;
    game.row('slotsList', items.findIndex(isCard)).tap();
    await game.settle();
  }
  game.tap('btnPutIn');
  await game.settle();
  await command('late 2000 1683');
  game.tap('btnUnlock');
  // The player looks at the next hero before the answer comes.
  model.postSwitchHero(0);
  await game.settle();
  expect(game.sent(1683)[0]).toMatchObject({ heroId: 1, rid: 3, slot: 1, costHeros: [], heroItems: [{ itemNo: CARD, cost: 2 }] });
  expect([model.getActRunePoint(1), model.getActRunePoint(2), BagModel.ins().getItemNum(CARD)]).toEqual([15, 0, 0]);
  expect([model.sellWenId, model.selRune, model.runeMap]).toEqual([1, null, {}]);
});

test('which page and slot come first', async () => {
  const { game, model } = await begin({});
  const full = (...counts: number[]) => counts.map((count, i) => ({ id: i + 1, slots: [2, 3, 4, 5, 6, 7, 1].slice(0, count) }));
  const shown = async (runes: { id: number; slots: number[] }[]) => {
    model.postImmortalDataBack({ list: [{ heroId: 1, runes, tasks: [], awake: 1 }] });
    model.disImmorDa(model.ImmortalHeros[1]);
    model.setRuneAi(1);
    model.setRuneAi(1);
    await game.settle();
    return [model.sellWenId, model.selRune?.slot];
  };
  expect(await shown([])).toEqual([1, 2]);
  expect(await shown([{ id: 1, slots: [1] }])).toEqual([1, 2]);
  expect(await shown(full(6))).toEqual([1, 1]);
  expect(await shown(full(7, 7, 7, 5))).toEqual([4, 7]);
  expect(await shown(full(7, 7, 7, 7))).toEqual([4, undefined]);
});

test('his runes are taken back for exactly what the player has; stars and all else stay', async () => {
  const { game, tap, turnTo, model } = await begin({ runes: { 1: [{ id: 1, slots: all }] }, diamonds: 300 });
  await turnTo('重置');
  const back: { ItemNo: number; Num: number }[] = game.part('listBack').rows.items;
  expect(back.map(({ ItemNo, Num }) => [ItemNo, Num])).toEqual([[CARD, 1], [RUNE, 91]]);
  await tap('btnDo');
  new Seen(game.part('grpBtns').at(1)).tap();
  await game.settle();
  expect([model.getActRunePoint(1), RoleModel.ins().getMoneyValue(2), BagModel.ins().getItemNum(CARD)]).toEqual([0, 0, 3]);
  Vclose('RewardView');
  await tap('btnDo');
  expect(game.told).toEqual(['尚未激活天道']);
});

test('a hero sees himself as a god, wakes his spirit, does his tasks and ascends; nothing holds the player up', async () => {
  const heroes = [hero(1, SWORD, 19, { GodFashion: undefined }), ...copies(31, SWORD, 6, 1), ...copies(41, 1005, 6, 2)];
  const { game, tap, turnTo, model, heroInfo, command } = await begin({ heroes, won: 3, skeletons: true });
  expect([game.shows('tabGroup'), ImmortalHelper.checkCanUpHalfImm(heroInfo[1]!)]).toEqual([false, false]);
  await tap('btnGod');
  expect([ImmortalHelper.checkCanUpHalfImm(heroInfo[1]!), HeroModel.ins().getRedPoint(9, 1)]).toEqual([true, true]);
  expect([HeroModel.ins().clickGod, game.part('tabs').items]).toEqual([true, '升阶|飞升']);
  // The first page lets touches through to his star rank.
  await tap('upRareBtn');
  expect(game.told.splice(0)).toEqual(['升阶所需材料不足']);
  await turnTo('飞升');
  expect([game.shows('gpLim'), game.shows('btnUp')]).toEqual([true, false]);
  await tap('illBtn0');
  game.tap('place1');
  await game.settle();
  for (const at of [0, 1]) {
    game.row('slotsList', at).tap();
    await game.settle();
  }
  await tap('btnPutIn');
  await tap('upRareBtn');
  game.tap('okBtn');
  await game.pass(8000);
  expect([heroInfo[1]!.Rare, game.front, stage.touchesOn]).toEqual([20, 'ImmHalfGodUpRareSucView', true]);
  // That rank has taught him the first of his skills as a god.
  expect(heroInfo[1]!.ExtraPassSkills).toHaveLength(1);
  Vclose('ImmHalfGodUpRareSucView');
  await game.pass(6000);
  // Tasks that are done are seen one after the other; that of the runes is still to do.
  expect([game.sent(2432).map(({ pos }) => pos ?? 0), stage.touchesOn, game.shows('btnUp')]).toEqual([[0, 1, 2], true, false]);
  expect(model.tasksOf(1).length).toBe(4);
  await command('refuse 1689');
  ImmortalCtrl.ins().sendHeroUpImmortal(1);
  await game.settle();
  expect([heroInfo[1]!.Rare, stage.touchesOn]).toEqual([20, true]);
});

test('a hero who has done everything ascends; the window may be closed in the midst of it', async () => {
  const { game, turnTo, heroInfo } = await begin({
    heroes: [hero(1, SWORD, 20), ...copies(31, 1015, 2, 16)], runes: { 1: [{ id: 1, slots: all }] }, won: 3, skeletons: true,
  });
  await turnTo('飞升');
  await game.pass(12000);
  expect([game.shows('btnUp'), game.shows('imgToGod')]).toEqual([true, true]);
  game.tap('btnUp');
  await game.pass(500);
  expect(stage.touchesOn).toBe(false);
  Vclose('HeroFrameView');
  await game.settle();
  expect([heroInfo[1]!.Rare, stage.touchesOn]).toEqual([21, true]);
  await game.open('HeroFrameView', RARE_PAGE, HeroModel.ins().heroes, 0, heroInfo[1]);
  await turnTo('飞升');
  expect([game.shows('btnUp'), game.shows('imgToGod'), game.shows('skill1')]).toEqual([false, false, true]);
});

test('who has ascended stands at the end of his star ranks, also where the window was open all the time', async () => {
  const heroes = [hero(1, SWORD, 20), ...copies(31, 1015, 2, 16)];
  const { game, tap, turnTo } = await begin({ heroes, runes: { 1: [{ id: 1, slots: all }] }, won: 3 });
  expect([game.shows('grpMax'), game.shows('upRareCom')]).toEqual([false, true]);
  await turnTo('飞升');
  await tap('btnUp');
  Vclose('ImmorShowUpRareView');
  await turnTo('升阶');
  expect([game.shows('grpMax'), game.shows('upRareCom')]).toEqual([true, false]);
});

test('everything in the windows can be tapped, and the player comes back', async () => {
  const { game } = await begin({});
  Vclose('HeroFrameView');
  await game.settle();
  expect(await tapAll(game, 'ImmorTalAtalsMainView')).toBeTruthy();
  expect(await tapAll(game, 'ImmorTalSkillPreviewWin', SWORD)).toBeTruthy();
});
