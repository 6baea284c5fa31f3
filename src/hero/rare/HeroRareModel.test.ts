/*
 * Checks the star rank rules from the model's arithmetic up to the window and the connection. Each
 * test starts a played game with `begin`, then asks the models directly or taps through the
 * screens. `hero` makes the plain data the game starts from, while `made` makes loose records that
 * are handed to the model but belong to no list. The last two tests let time and frames pass, so
 * the order of their steps matters.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { frames } from '../../engine';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { HeroRareCtrl } from './HeroRareCtrl';
import { HeroRareModel } from './HeroRareModel';
import { HeroRareRenderer } from './HeroRareRenderer';

/**
 * Rank 4 and LockType 2 are the defaults that let a hero serve as material; with LockType 1 he is
 * refused.
 */
const hero = (Id: number, HeroNo: number, more = {}) => ({ Id, HeroNo, Grade: 1, Rare: 4, LockType: 2, ShowItemRed: 1, ...more });
const SWORD = 1001, GIRL = 1002, MONK = 1010, LINKED = 1025, DRAGON = 1023;
/** It stands for a hero of most camps. */
const UNIVERSAL = 10078;
const made = (Id: number, no: number, Rare: number, more = {}) =>
  Object.assign(new HeroItemInfo(no), { Id, Rare, Grade: 1, LockType: 2, ...more });

const begin = (list: ReturnType<typeof hero>[], items: [no: number, amount: number][] = []) =>
  play({
    heroes: { list, lastId: 99 },
    lineup: { owarlist: [], assist_id: 0 },
    bag: { items: items.map(([ItemNo, Amount], i) => ({ Id: i + 1, ItemNo, Amount })), lastId: 9 },
  });

// Each pair of answers stands for place 0, which wants a copy, and place 1, which wants one of the
// same camp. SWORD is bound to camp 1 through LinkCamp and still fails, because the camp is read
// from his table row.
test('what fits a place: the same hero, one of the camp, a card that serves it', async () => {
  await begin([]);
  const model = HeroRareModel.ins();
  const target = made(1, GIRL, 4);
  model.setRareFirstSelectInfo(target);
  const card = (no: number) => HeroUpRareCostItem.create(9, no);
  const fits = (entry: HeroItemInfo) => [0, 1].map((place) => model.upRareWhetherNeedMeterial(entry, place));
  const cases: [HeroItemInfo, boolean[]][] = [
    [target, [false, false]],
    [made(2, GIRL, 4), [true, true]],
    [made(3, GIRL, 6), [false, false]],
    [made(4, GIRL, 4, { LockType: 1 }), [false, false]],
    [made(5, DRAGON, 4), [false, true]],
    [made(6, SWORD, 4, { BingTheVoidSId: 7, LinkCamp: 1 }), [false, false]],
    [card(10071), [false, true]],
    [card(10077), [false, false]],
  ];
  expect(cases.map(([entry]) => fits(entry))).toEqual(cases.map(([, expected]) => expected));
  // A copy goes to the place for copies first, the next one to the other.
  for (const id of [2, 12, 13]) model.onSelectDataHandle(made(id, GIRL, 4));
  // Each place takes one here, so the third copy, 13, finds both full: its index is -1 and the
  // choice stays as it was.
  expect([0, 1].map((place) => model.getUpRareSelectDatas(place).map(({ Id }) => Id))).toEqual([[2], [12]]);
  // The model holds this very object, so the new rank counts at once without choosing him again.
  target.Rare = 21;
  expect(fits(made(5, DRAGON, 4))).toEqual([false, false]);
});

test('who can rise: enough others, the stones, the rank of other heroes; gods only where they ascend', async () => {
  await begin([hero(1, MONK), hero(2, MONK), hero(3, SWORD, { Rare: 8 }), hero(4, LINKED)], [[100005, 49]]);
  const model = HeroRareModel.ins();
  // The record is separate from the loaded hero 1, so its rank can vary while the copies are still
  // counted from the loaded list.
  const ready = (no: number, Rare: number) => model.getNeedHeroWhetherUpRare(made(1, no, Rare)).priority;
  // One copy serves a single place.
  expect([ready(MONK, 4), ready(SWORD, 8), ready(MONK, 10), ready(MONK, 14), ready(MONK, 19), ready(1017, 1)]).toEqual([4, 4, 2, 2, 1, 1]);
  // The counts are kept until news of the heroes marks them old, so this also shows that an added
  // hero leads to a new count. With three copies, one is the hero himself and one is left for each
  // place.
  HeroModel.ins().addData(hero(5, MONK) as never);
  expect(ready(MONK, 4)).toBe(10);
  // `params` comes only with the LIMITED answer, so the `!` relies on rank 10 still being held
  // back by other heroes.
  const { params } = model.getNeedHeroWhetherUpRare(made(1, MONK, 10));
  expect(HeroRareCtrl.ins().showLimitHeroTips(params!.needHeros, true)).toBe('拥有3个太古+英雄才可继续升阶');
});

test('a thousand cards count without a record for each; they make the copies of nobody', async () => {
  await begin([hero(1, GIRL), hero(2, GIRL)], [[10071, 999]]);
  const { upRareCache: cache } = HeroRareModel.ins();
  // The 999 cards join the two heroes in the camp count, 2 + 999 = 1001, but not in the count of
  // copies, which stays 2.
  expect([cache.getCntByHeroNo(4, GIRL), cache.getCntByCamp(4, 1, 2), cache.getOverRareCnt(4)]).toEqual([2, 1001, 1001]);
  // For either hero the copies give 2 - 1 (himself) = 1, enough for place 0; the camp then has
  // 1001 - 2 = 999 left for place 1.
  expect(HeroRareModel.ins().rpMap4UpRare).toEqual({ 1: true, 2: true });
});

test('in his own window a place is filled from a picker; what is not put in is forgotten', async () => {
  const list = [hero(1, GIRL, { Grade: 9 }), hero(2, GIRL), hero(3, DRAGON), hero(4, DRAGON, { LockType: 1 })];
  const game = await begin(list, [[UNIVERSAL, 999]]);
  const model = HeroRareModel.ins();
  const heroes = HeroModel.ins();
  await game.open('HeroFrameView', 0, undefined, undefined, heroes.heroInfo[1]);
  game.row('listTab', 1).tap();
  await game.settle();
  const chosen = () => [0, 1].map((place) => model.getUpRareSelectDatas(place).length);
  // Hero 2, the only other copy, has gone in without a tap; place 1 waits for the player.
  expect(chosen()).toEqual([1, 0]);
  const choose = async (index: number) => {
    game.part('upRareCom').getFlyTarget(1).raise('tap');
    await game.settle();
    game.row('slotsList', index).tap();
    await game.settle();
  };
  await choose(0);
  expect([game.front, game.text('labCount'), chosen()]).toEqual(['HeroUpRarePutInView', '已选择：1/1', [1, 1]]);
  // `resetMmaterialItems` makes pieces of at most two universal cards, so a stack of 999 does not
  // fill the list.
  expect(game.part('slotsList').rows.length).toBeLessThan(10);
  // Locked heroes are listed as well, so this tap has to end in a message and not in a choice.
  game.row('slotsList', 2).tap();
  await game.settle();
  expect(game.told).toEqual(['英雄已被锁定，无法被选中']);
  game.tap('btnClose');
  await game.settle();
  // The index has to return to null: while it names a full place, tiles that could otherwise be
  // chosen show as locked.
  expect([chosen(), HeroRareRenderer.curRareIndex]).toEqual([[1, 0], null]);
  await choose(0);
  game.tap('btnPutIn');
  await game.settle();
  game.tap('upRareBtn');
  await game.settle();
  game.tap('okBtn');
  await game.settle();
  // Ranks do not go up one by one: 4 leads to 6 here, and both places are empty again afterwards.
  expect([game.front, heroes.heroInfo[1]!.Rare, chosen()]).toEqual(['HeroRareUpRareSuccessPopView2', 6, [0, 0]]);
});

test('the line is lost between a raise and its answer, again and again: nobody is eaten twice', async () => {
  const many = Array.from({ length: 12 }, (_, i) => hero(i + 1, 1008, { Rare: 2, Grade: 5 }));
  const game = await begin(many);
  // `told` is what the player's side believes and `kept` is what the world holds; after every cut
  // the two must agree again.
  const told = () => HeroModel.ins().heroes.map(({ Id, Rare }) => `${Id} ${Rare}`);
  const kept = ({ world }: Game) => world.state.heroes.list.map(({ Id, Rare }) => `${Id} ${Rare}`);
  // The pairs are 1 and 2, 3 and 4, up to 11 and 12, so no hero has a part in two raises.
  for (let id = 1; id < 12; id += 2) {
    HeroRareCtrl.ins().sendHeroUpRareMsg([{ heroId: id, eatHeroIdList: [id + 1] }]);
    // Every other question arrives; its answer does not.
    if (id % 4 === 1) frames.frame(16);
    game.world.cut();
    game.world.lineIs = 'up';
    await game.pass(8000);
    expect(told()).toEqual(kept(game));
  }
  // The raises of 1, 5 and 9 get a frame before the cut, so at least three heroes must reach rank
  // 4. Without this check the test would pass even if nobody ever rose.
  expect(told().filter((one) => one.endsWith(' 4')).length).toBeGreaterThan(2);
});
