/*
 * Plays the one-press lift in a simulated game, from the filled places to the heroes that are
 * left. Each test sets up heroes, stones and cards with begin, opens the page, fills places by
 * taps or btnAuto, and compares held() with the expected ids. Some tests change game.world behind
 * the client's back, to see how it takes a refusal.
 */
import { expect, test } from 'vitest';
import { play, type Game } from '../../../../tests/kit/play';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroModel } from '../../HeroModel';
import { HeroRareModel } from '../HeroRareModel';

/**
 * The girl is the one lifted in most tests; dragons and cards fill the other places.
 */
const GIRL = 1002, DRAGON = 1023, MONK = 1010, CARD = 10076, STONE = 100005;
/**
 * LockType 2 is unlocked here, and 1 is locked.
 */
const hero = (Id: number, HeroNo: number, more = {}) => ({ Id, HeroNo, Grade: 1, Rare: 4, LockType: 2, ShowItemRed: 1, ...more });

/** So many of his camp are wanted besides, and cards stand for most of them. */
const cards = (count: number) => Array<string>(count).fill('card');

/**
 * An amount of 0 gives no stack at all, not an empty one.
 */
const stack = (Id: number, ItemNo: number, Amount: number) => (Amount ? [{ Id, ItemNo, Amount }] : []);

/**
 * By default there are just enough stones for a lift to rank 9; the last test has 49 and fails.
 */
const begin = (list: ReturnType<typeof hero>[], stones = 50, ofCards = 0, fighting: number[] = []) =>
  play({
    heroes: { list, lastId: 99 },
    lineup: { owarlist: fighting.map((hero_id, i) => ({ hero_id, pos: i + 1 })), assist_id: 0 },
    role: { numbers: { Grade: 40 } },
    bag: { items: [...stack(1, STONE, stones), ...stack(2, CARD, ofCards)], lastId: 2 },
  });

const FLIGHT = 600;
const tapHero = async (game: Game, id: number) => {
  const entries: HeroItemInfo[] = game.part('list').rows.items;
  game.row('list', entries.findIndex(({ Id }) => Id === id)).tap();
  // A place changes only when the flying copy has landed, so each tap waits for it.
  await game.pass(FLIGHT);
};
/** What the places hold, from left to right. */
function held() {
  // Number-like keys come in rising order, and the places are numbered as they are made, which
  // gives left to right.
  const places = Object.values(HeroRareModel.ins().HeroOneKeyCostHeroItemInfo);
  return places.map((entries) => entries.map(({ Id }) => (typeof Id === 'number' ? Id : 'card')));
}

test('one press lifts a hero from rank 4 to 9', async () => {
  const girls = [1, 2, 3, 4].map((id) => hero(id, GIRL, { Grade: id }));
  const game = await begin([...girls, hero(5, DRAGON), hero(6, DRAGON), hero(7, DRAGON), hero(8, DRAGON), hero(9, MONK)], 50, 7);
  HeroRareModel.ins().chooseHero.hero = HeroModel.ins().heroInfo[4]!;
  await game.open('HeroRareView', 1);
  // Choosing a hero fills the place of his own copies by itself and leaves the others empty.
  expect(held()).toEqual([[1, 2, 3, 4], [], []]);
  game.tap('btnOneKey');
  game.tap('btnAuto');
  await game.settle();
  // The last place takes 9: seven cards, then heroes 7 and 8. The message comes from the press
  // before btnAuto.
  expect([game.told, held()]).toEqual([['升阶所需材料不足'], [[1, 2, 3, 4], [5, 6], [...cards(7), 7, 8]]]);
  game.tap('btnOneKey');
  await game.settle();
  game.part('grpBtns').at(1).raise('tap');
  await game.settle();
  expect(game.front).toBe('HeroOneKeyRareUpRareSuccessPopView');
  // Hero 1 has eaten everyone who was put in; the monk never was, and keeps his rank.
  expect(HeroModel.ins().heroes.map(({ Id, Rare }) => [Id, Rare])).toEqual([[1, 9], [9, 4]]);
  game.tap('backRect');
  await game.settle();
  expect([game.shows('btnOneKey'), held()]).toEqual([false, [[], [], []]]);
});

test('each kind of hero is offered once, and whom the player taps is the one who rises', async () => {
  const game = await begin([hero(1, GIRL), hero(2, GIRL, { Grade: 9 }), hero(3, DRAGON), hero(4, MONK, { Rare: 6 })]);
  await game.open('HeroRareView', 1);
  // Of the two girls the one with grade 9 is offered, and the monk is missing because he is at
  // rank 6 already.
  expect(game.part('list').rows.items.map(({ Id }: HeroItemInfo) => Id).toSorted()).toEqual([2, 3]);
  await tapHero(game, 2);
  expect([held(), game.shows('btnOneKey')]).toEqual([[[1, 2], [], []], true]);
});

test('a locked copy is the one who rises, and nobody else may be locked; who fights cannot go', async () => {
  const girls = [hero(1, GIRL), hero(2, GIRL), hero(3, GIRL), hero(4, GIRL, { LockType: 1, Grade: 30 })];
  const others = [hero(5, DRAGON), hero(6, DRAGON), hero(7, DRAGON), hero(8, DRAGON, { LockType: 1 })];
  const game = await begin([...girls, ...others], 50, 8, [3]);
  await game.open('HeroRareView', 1);
  game.tap('target');
  await game.settle();
  expect(game.part('slotsList').rows.items.map(({ Id }: HeroItemInfo) => Id)).toEqual([4, 5]);
  game.row('slotsList', 0).tap();
  game.tap('btnPutIn');
  await game.settle();
  // The locked copy is not put in by itself, so one of four is missing.
  expect(held()).toEqual([[1, 2, 3], [], []]);
  await tapHero(game, 4);
  game.part('cost1').onTapSelf();
  expect(game.told).toEqual(['该英雄已被锁定', '还需要1个史诗凌波仙子']);
  // The first three taps take 1, 2 and 3 out again; then 4 finds the place empty and may go in
  // first.
  for (const id of [1, 2, 3, 4]) await tapHero(game, id);
  game.tap('btnAuto');
  // Eight cards and hero 7 make 9, and the locked dragon 8 is passed over.
  expect(held()).toEqual([[4, 1, 2, 3], [5, 6], [...cards(8), 7]]);
  game.tap('btnOneKey');
  await game.settle();
  // Hero 3 is in the line-up, which stops the lift before any question is asked.
  expect([game.front, game.text('list')]).toEqual(['HeroCanDelView', '战役']);
  // Once he is out of the line-up, the same filled places can be used without choosing again.
  game.world.state.lineup.owarlist = [];
  game.tap('btnClose');
  await game.settle();
  game.tap('btnOneKey');
  await game.settle();
  game.part('grpBtns').at(1).raise('tap');
  await game.settle();
  expect(HeroModel.ins().heroes.map(({ Id, Rare }) => [Id, Rare])).toEqual([[4, 9], [8, 4]]);
});

test('what is short is said, and a refused lift leaves every place as it was', async () => {
  const game = await begin([...[1, 2, 3, 4].map((id) => hero(id, GIRL)), hero(5, DRAGON), hero(6, DRAGON)], 60, 9);
  HeroRareModel.ins().chooseHero.hero = HeroModel.ins().heroInfo[1]!;
  await game.open('HeroRareView', 1);
  game.tap('btnAuto');
  const filled = held();
  // Locks hero 6 only in the world, so the client still sends the lift and gets it refused.
  game.world.state.heroes.list[5]!.LockType = 1;
  game.tap('btnOneKey');
  await game.settle();
  game.part('grpBtns').at(1).raise('tap');
  await game.settle();
  expect([game.told, held(), game.shows('btnOneKey')]).toEqual([['英雄已被锁定'], filled, true]);
  game.tap('backBtn');
  await game.settle();
  expect(HeroRareModel.ins().HeroOneKeyCostHeroItemInfo).toEqual({});
});

test('without enough break stones the player learns where they come from', async () => {
  const game = await begin([...[1, 2, 3, 4].map((id) => hero(id, GIRL)), hero(5, DRAGON), hero(6, DRAGON)], 49, 9);
  HeroRareModel.ins().chooseHero.hero = HeroModel.ins().heroInfo[1]!;
  await game.open('HeroRareView', 1);
  game.tap('btnAuto');
  game.tap('btnOneKey');
  await game.settle();
  // One stone short, the request for the lift is never sent.
  expect([game.front, game.sent(2112)]).toEqual(['ItemGetWayView', []]);
});
