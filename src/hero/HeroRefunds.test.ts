/*
 * Plays whole rounds against a started game to check that the rewards heroes promise are the ones
 * that arrive. A test asks the model for a preview, sends the matching message through the
 * controller, waits for `settle`, and then compares the preview with the world's state. The
 * preview has to come first, since it is worked out from heroes and worn pieces that the message
 * changes. The later tests ask the model alone.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../tests/kit/play';
import { PropItemInfo } from '../records/PropItemInfo';
import { HeroCtrl } from './HeroCtrl';
import { HeroModel } from './HeroModel';

const GIRL = 1002, HEALER = 1008, GUARD = 1015, STONE = 100005, SWORD = 30001;
const hero = (Id: number, HeroNo: number, more = {}) => ({ Id, HeroNo, Grade: 1, Rare: 2, LockType: 2, ShowItemRed: 1, ...more });

/**
 * Hero 1 wears the sword through `WearId`. Cash and experience start at 0, so whatever `purse`
 * finds later came from the refund.
 */
const begin = (list: ReturnType<typeof hero>[], fighting: number[] = []) =>
  play({
    heroes: { list, lastId: 99 },
    lineup: { owarlist: fighting.map((hero_id, i) => ({ hero_id, pos: i + 1 })), assist_id: 0 },
    role: { numbers: { Cash: 0, HeroExp: 0 } },
    bag: { items: [{ Id: 1, ItemNo: SWORD, Amount: 1, WearId: '1' }], lastId: 1 },
  });

const short = (rewards: PropItemInfo[]) => rewards.map(({ ItemNo, Num }) => [ItemNo, Num]);
/** What the player has of that which comes back. */
function purse({ world: { state: { role, bag } } }: Game) {
  const { Cash, HeroExp, HeroCoin } = role.numbers;
  const stones = bag.items.find(({ ItemNo }) => ItemNo === STONE)?.Amount ?? 0;
  // Same order as `combinRewArr`, moneys before items, because the lists are compared as they
  // stand.
  return [...(HeroCoin ? [['herocoin', HeroCoin]] : []), ['cash', Cash], ['heroexp', HeroExp], ...(stones ? [[STONE, stones]] : [])];
}

test('who is given back brings what was shown before, to the last coin', async () => {
  const game = await begin([hero(1, HEALER, { Grade: 21 }), hero(2, GIRL, { Grade: 3, Rare: 4 }), hero(3, GUARD)], [3]);
  const model = HeroModel.ins();
  const shown = model.layoffRew([1, 2]);
  expect(short(shown)[0]).toEqual([SWORD, 1]);
  // Hero 3 fights, so the whole request is refused and hero 1 stays too.
  HeroCtrl.ins().sendLayOffMsg([1, 3]);
  await game.settle();
  expect([game.told, model.heroes.length]).toEqual([['英雄正在阵容中'], 3]);
  HeroCtrl.ins().sendLayOffMsg([1, 2]);
  await game.settle();
  // The sword leads the preview but goes back to the bag, not the purse, hence `slice(1)`.
  expect([model.heroes.map(({ Id }) => Id), purse(game)]).toEqual([[3], short(shown).slice(1)]);
  expect(game.world.state.bag.items[0]!.WearId).toBe('');
});

test('a reset and a way back pay what they showed, and he stays', async () => {
  const game = await begin([hero(1, GIRL, { Grade: 30, Rare: 9 }), hero(2, GUARD, { Grade: 5 })]);
  const model = HeroModel.ins();
  // Hero 2 wears nothing, so after the hero himself only the cost of his levels is left: grade 5
  // adds up rows 4 down to 0.
  const levels = short(model.getResetCfgReward(model.heroInfo[2]!)).slice(1);
  HeroCtrl.ins().sendResetMsg(2);
  await game.settle();
  expect([purse(game), model.heroInfo[2]!.Grade]).toEqual([levels, 1]);
  let shown: PropItemInfo[] = [];
  // The preview comes as an event, so the listener must be there before the message is sent.
  model.onEv('HERO_GOBACK_REW', (rewards: PropItemInfo[]) => (shown = rewards), {});
  HeroCtrl.ins().sendGoBackRewMsg(1);
  await game.settle();
  expect(shown.slice(0, 2).map(({ ItemNo, Rare, isCanClick }) => [ItemNo, Rare, isCanClick])).toEqual([[GIRL, 4, false], [SWORD, 1, true]]);
  HeroCtrl.ins().sendGoBackMsg(1);
  await game.settle();
  expect([model.heroInfo[1]!.Rare, model.heroInfo[1]!.Grade]).toEqual([4, 1]);
});

test('of each camp the five strongest stay, and nobody who is locked or fights goes by himself', async () => {
  const guards = [1, 2, 3, 4, 5, 6, 7].map((id) => hero(id, GUARD, { Grade: 10 - id }));
  await begin([...guards, hero(8, GUARD, { LockType: 1 }), hero(9, HEALER), hero(10, GIRL, { Rare: 4 })]);
  const model = HeroModel.ins();
  // Seven free guards sort weakest first as 7 to 1, and the last five stay. Were the locked hero 8
  // counted, he would sort last and 5 would go as well.
  expect(model.getAutoLayOffHero()).toEqual([7, 6]);
  expect(model.filterCanLayOffHero(model.heroInfo).at(-1)!.Id).toBe(8);
  expect(model.filterGoBackHero(model.heroInfo)).toEqual([]);
  expect(model.filterCanResetHero(model.heroInfo).map(({ Id }) => Id)).toEqual([7, 6, 5, 4, 3, 2, 1]);
});

test('rewards are added up, heroes are not, and a text that cannot be read is none', async () => {
  await begin([hero(1, GIRL, { Rare: 4 })]);
  const model = HeroModel.ins();
  const [girl, stone, cash] = [
    model.buildPropItemInfo(GIRL, 'hero', 1), model.buildPropItemInfo(STONE, 'item', 2), model.buildPropItemInfo('cash', 'cash', 5),
  ];
  expect(short(model.combinRewArr([stone, girl, cash], [girl, stone]))).toEqual([[GIRL, 1], [GIRL, 1], ['cash', 5], [STONE, 4]]);
  // 'null' parses, but taking a field from it throws, so it ends like the broken text and the
  // fashion stays 0.
  const looks = ['{"fashionNo":7}', '{broken', 'null'].map((extend) => Object.assign(new PropItemInfo(), girl, { extend }));
  expect(model.sortGoBackRew(looks, []).map(({ FashionNo }) => FashionNo)).toEqual([7, 0, 0]);
});

test('the handbook has every hero in its place', async () => {
  await begin([hero(1, GIRL, { Rare: 4 })]);
  const model = HeroModel.ins();
  const [first, second] = model.getHeroBookInfo();
  expect([first!.pre, second!.pre, second!.pre1]).toEqual([0, first!.list.length, first!.list.length]);
  expect(first!.list.filter(({ isHas }) => isHas).map(({ heroNo }) => heroNo)).toEqual([GIRL]);
  // Places run on through the groups from 0, so the second hero of the second group stands at `pre
  // + 1`.
  expect(model.getHeroIndexInBook(second!.list[1]!.heroNo)).toBe(second!.pre + 1);
  expect(model.getHeroBookInfo(1, 0, 2).map(({ Rarity, list }) => [Rarity, list.length])).toEqual([[2, 2]]);
});
