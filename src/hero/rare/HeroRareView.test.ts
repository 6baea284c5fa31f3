/*
 * Plays hero raises through the real windows and checks what is chosen, told, sent and left over.
 * begin sets up the world, tapHero taps a tile and waits for its flight, and chosen reads the two
 * material places from HeroRareModel. Some tests change game.world behind the client's back, so
 * that a refusal has to come as an answer. Flights, delayed frames and replies all take time, so a
 * check has to follow settle or pass.
 */
import { expect, test } from 'vitest';
import type { hero as messages } from '../../../build/types/messages';
import { type Game, play } from '../../../tests/kit/play';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';
import { HeroRareModel } from './HeroRareModel';

/**
 * By default a free hero at level 1 with Rare 4; LockType 1 stands for a locked one in these
 * tests. Since more is spread last, it overrides these values.
 */
const hero = (Id: number, HeroNo: number, more = {}) => ({ Id, HeroNo, Grade: 1, Rare: 4, LockType: 2, ShowItemRed: 1, ...more });
const SWORD = 1001, GIRL = 1002, DRAGON = 1023;

/** Heroes that stand in the line-up by their ids, and cards. */
const begin = (list: ReturnType<typeof hero>[], fighting: number[] = [], cards = 0) =>
  play({
    heroes: { list, lastId: 99 },
    lineup: { owarlist: fighting.map((hero_id, i) => ({ hero_id, pos: i + 1 })), assist_id: 0 },
    bag: { items: cards ? [{ Id: 1, ItemNo: 10071, Amount: cards }] : [], lastId: 1 },
    role: { numbers: { Cash: 0, HeroExp: 0 } },
  });

/**
 * The entries in the order shown, which is that of the view's sorting and not that of the list
 * given to begin.
 */
const entries = (game: Game): HeroItemInfo[] => game.part('itemList').rows.items;
/** He flies to his place, and so do his copies. */
const FLIGHTS = 1200;
/**
 * The row is looked up by id at each tap, because sorting and raises move the tiles. Without the
 * wait, the next step would run while the hero or his copies are still in the air.
 */
async function tapHero(game: Game, id: number) {
  game.row('itemList', entries(game).findIndex(({ Id }) => Id === id)).tap();
  await game.pass(FLIGHTS);
}
/**
 * Place 0 first, then place 1: [[2], []] means that hero 2 lies in the first and the second is
 * empty.
 */
const chosen = () => [0, 1].map((place) => HeroRareModel.ins().getUpRareSelectDatas(place).map(({ Id }) => Id));

test('a hero rises: his copy takes its place, the eaten go, what they had cost comes back, and he is chosen again', async () => {
  // Heroes 2 and 3 are the material and have different levels, so the refund below must add up two
  // different sums. Hero 4 is of another kind and has to survive.
  const list = [hero(1, GIRL, { Grade: 40 }), hero(2, GIRL, { Grade: 21 }), hero(3, GIRL, { Grade: 30 }), hero(4, SWORD)];
  const game = await begin(list, [1], 1);
  const model = HeroRareModel.ins();
  // Hero 1 has others of his own number to eat and gets the red point; hero 4 has none.
  expect([model.rpMap4UpRare[1], model.rpMap4UpRare[4]]).toEqual([true, false]);
  await game.open('HeroRareView');
  await tapHero(game, 1);
  // Tapping hero 1 is enough to put copy 2 in. The second place is left to the player, which is
  // why the raise right after this is refused for lack of material.
  expect(chosen()).toEqual([[2], []]);
  game.tap('upRareBtn');
  await game.settle();
  expect(game.told).toEqual(['升阶所需材料不足']);
  await tapHero(game, 3);
  game.tap('upRareBtn');
  await game.settle();
  expect([game.front, game.text('labEaten')]).toEqual(['HeroRareUpDetailsPopView', '消耗以下材料（2）']);
  game.tap('okBtn');
  await game.settle();
  // Both were trained: the player is asked first.
  expect([game.front, game.sent(52)]).toEqual(['ConfirmWin', []]);
  game.part('grpBtns').at(1).raise('tap');
  await game.settle();
  // One raise takes him from Rare 4 to Rare 6 under the same id, and heroes 2 and 3 are gone from
  // the model.
  expect([game.front, Object.keys(HeroModel.ins().heroInfo), HeroModel.ins().heroInfo[1]!.Rare]).toEqual(['HeroRareUpRareSuccessPopView', ['1', '4'], 6]);
  const { Cash, HeroExp } = game.world.state.role.numbers;
  // The sum of 1 up to to - 1. levels(21) is 210 and levels(30) is 435, together 645, so 32250
  // Cash and 25800 HeroExp are expected. begin sets both to 0, so the whole amount is refund.
  const levels = (to: number) => (to * (to - 1)) / 2;
  expect([Cash, HeroExp]).toEqual([50 * (levels(21) + levels(30)), 40 * (levels(21) + levels(30))]);
  game.tap('backRect');
  await game.settle();
  // The first one who has come so far can learn: the player is asked whether he wants to look.
  expect(game.front).toBe('ConfirmWin');
  game.part('grpBtns').at(0).raise('tap');
  await game.settle();
  // Closing the success window makes the tab choose the same hero again, now with his new rank.
  expect([game.front, model.rareFirstSelectInfo?.Id, model.rareFirstSelectInfo?.Rare]).toEqual(['HeroRareView', 1, 6]);
});

test('who must stay is refused in words, and a special hero is asked about; no changes nothing', async () => {
  const list = [
    hero(1, GIRL), hero(2, GIRL, { LockType: 1 }), hero(3, GIRL), hero(4, DRAGON), hero(5, SWORD), hero(6, GIRL, { BingTheVoidSId: 9 }),
  ];
  const game = await begin(list, [3]);
  await game.open('HeroRareView');
  await tapHero(game, 1);
  // One copy is locked, one is bound, one fights.
  expect(chosen()).toEqual([[], []]);
  for (const id of [2, 5, 6]) await tapHero(game, id);
  // The messages follow the order of the taps: 2 is locked, 5 fits no place, and 6 is bound to
  // another hero.
  expect(game.told).toEqual(['英雄已被锁定，无法被选中', '不是升阶素材', '链接英雄无法消耗']);
  await tapHero(game, 3);
  expect([game.front, game.text('list')]).toEqual(['HeroCanDelView', '战役']);
  game.tap('btnClose');
  await game.settle();
  await tapHero(game, 4);
  expect(game.front).toBe('HeroRareEatView');
  game.tap('noBtn');
  await game.settle();
  // Declining leaves both places empty; accepting, in the next step, puts hero 4 into the second.
  expect(chosen()).toEqual([[], []]);
  await tapHero(game, 4);
  game.tap('okBtn');
  await game.settle();
  expect(chosen()).toEqual([[], [4]]);
  // A tap on a filled place empties it again.
  game.part('needHerosView').getFlyTarget(1).raise('tap');
  await game.settle();
  expect(chosen()).toEqual([[], []]);
  // Tapping the hero who is to rise a second time lets him go, and the raise button disappears
  // with him.
  await tapHero(game, 1);
  expect([HeroRareModel.ins().rareFirstSelectInfo, game.shows('upRareBtn')]).toEqual([null, false]);
});

test('a refused raise keeps the choice; closing the building forgets it', async () => {
  const game = await begin([hero(1, GIRL), hero(2, GIRL), hero(3, GIRL)]);
  const model = HeroRareModel.ins();
  await game.open('HeroRareView');
  await tapHero(game, 1);
  await tapHero(game, 3);
  game.tap('upRareBtn');
  await game.settle();
  // The lock is set in the world alone. The client still takes hero 2 for free and sends the
  // raise, so the refusal comes back as the answer.
  game.world.state.heroes.list[1]!.LockType = 1;
  game.tap('okBtn');
  await game.settle();
  expect([game.told, model.rareFirstSelectInfo?.Id, chosen()]).toEqual([['英雄已被锁定'], 1, [[2], [3]]]);
  game.tap('backBtn');
  await game.settle();
  expect([model.rareFirstSelectInfo, chosen()]).toEqual([null, [[], []]]);
});

test('the red point comes with the last copy and goes with the raise; many rise at a time and nobody is eaten twice', async () => {
  const low = { Rare: 2 };
  const game = await begin([1, 2, 3].map((id) => hero(id, 1008, low)));
  const model = HeroRareModel.ins();
  // One copy is enough at this rank, as the check after addData shows. Of three heroes one rises,
  // one is eaten and the third finds no partner, hence 1 and not 2.
  expect(model.getBatchHeroLists(true, 2).canLen).toBe(1);
  HeroModel.ins().delData({ id: 3 });
  HeroModel.ins().delData({ id: 2 });
  expect([model.rpMap4UpRare[1], model.getBatchHeroLists(true, 2).canLen]).toEqual([false, 0]);
  HeroModel.ins().addData(hero(2, 1008, low) as messages.HeroInfo);
  expect(model.rpMap4UpRare[1]).toBe(true);
  await game.open('HeroRareBatchUpPopViewAll', true);
  const { lineups } = game.world.state;
  // Hero 2 now fights in a line-up that only the world knows of. The check before the raise finds
  // him there, and no raise is sent.
  lineups['3_2'] = { owarlist: [{ hero_id: 2, pos: 1 }], assist_id: 0 };
  game.tap('okBtn');
  await game.settle();
  expect([game.front, game.sent(52)]).toEqual(['HeroCanDelView', []]);
  game.tap('btnClose');
  delete lineups['3_2'];
  await game.settle();
  game.tap('okBtn');
  await game.settle();
  // With the line-up gone the same press goes through: hero 2 is eaten, one hero is left at Rare
  // 4, and the red point is off.
  expect([HeroModel.ins().heroes.map(({ Rare }) => Rare), model.rpMap4UpRare[1]]).toEqual([[4], false]);
});
