/*
 * Checks how heroes are dressed by opening the hero window with a chosen bag and pressing what a
 * player would press. dressing builds two heroes and the pieces, and returns helpers that read
 * rows, worn pieces and power from the running game. Expectations are given mostly as piece Ids,
 * which follow the order of the arguments.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { BagModel } from '../../bag/BagModel';
import { HeroModel } from '../HeroModel';
import { ForgeHouseHelp } from './ForgeHouseHelp';

const hero = (Id: number, HeroNo: number) => ({ Id, HeroNo, Grade: 30, Rare: 4, LockType: 2, ShowItemRed: 1 });
type Piece = readonly [itemNo: number, wearId?: string];

/** Two heroes, of whom the first is shown. */
async function dressing(...pieces: Piece[]) {
  // Ids count from 1 in the order given, so the second piece passed in has Id 2 in the
  // expectations below.
  const items = pieces.map(([ItemNo, WearId = ''], i) => ({ Id: i + 1, ItemNo, Amount: 1, WearId }));
  const game = await play({ heroes: { list: [hero(1, 1001), hero(2, 1002)], lastId: 2 }, bag: { items, lastId: 99 } });
  const { heroInfo, heroes } = HeroModel.ins();
  await game.open('HeroFrameView', 0, heroes, 0, heroInfo[1]);
  const place = async (at: number) => {
    // The helper is built at each tap, so it reads the equipment list as it is at that time.
    new Seen(game.part('equipList')).row('list', at).tap();
    await game.settle();
  };
  const rows = () => game.part('list').rows.items.map((_: unknown, i: number) => game.row('list', i).text());
  const worn = (id: number) => BagModel.ins().getEquipArrByHeroId(id).map(({ Id }) => Id);
  const power = () => [1, 2].map((id) => heroInfo[id]!.Score);
  return { game, place, rows, worn, power };
}

test('for an empty place pieces that others wear come first; taking one moves its power from hero to hero', async () => {
  const { game, place, rows, worn, power } = await dressing([30011], [30001, '2'], [30021], [30022]);
  const before = power();
  await place(0);
  // Spaces are stripped, so spacing within the row's text cannot fail the match. The first row
  // offers a replacement because hero 2 wears that piece.
  expect([game.front, rows().map((text: string) => text.replace(/ /g, ''))]).toEqual([
    'EquipReplaceView', [expect.stringMatching(/^铁剑.*替换$/), expect.stringMatching(/^流云剑.*装备$/), expect.stringMatching(/^玄铁剑.*装备$/)],
  ]);
  game.row('list', 0).tap('putOnBtn');
  await game.settle();
  const after = power();
  expect([game.front, worn(1), worn(2)]).toEqual(['HeroFrameView', [2], []]);
  // What hero 1 gains is just what hero 2 loses, so their power together stays the same.
  expect([after[0]! - before[0]!, after[1]! - before[1]!]).toEqual([24, -24]);
});

test('a worn piece is listed with what could take its place; only better ones call', async () => {
  const { game, place, worn } = await dressing([30011, '1'], [30001], [30021], [30031, '2']);
  await place(0);
  expect([game.front, game.text('scrollContent')]).toEqual(['TipEquip', expect.stringMatching(/卸 下.*更 换/)]);
  await game.open('EquipReplaceView', BagModel.ins().getBagInfoById(1)!);
  const list = game.part('list');
  // The worn piece leads without a red dot, then the better piece 3 with one, then the weaker
  // piece 2 without. Piece 4, worn by hero 2, is not listed.
  expect(list.rows.items.map(({ Id, param }: any) => [Id, param.isShowRed])).toEqual([[1, false], [3, true], [2, false]]);
  // The marks for the list must not end up on the bag's own record, where other windows would meet
  // them.
  expect(BagModel.ins().getBagInfoById(3)!.param).toBeFalsy();
  // The first row is the hero's own piece, so its button takes it off and leaves him with nothing.
  game.row('list', 0).tap('putOnBtn');
  await game.settle();
  expect(worn(1)).toEqual([]);
});

test('a beginner who has nothing to wear is led to where it can be had', async () => {
  const { game, place } = await dressing();
  await place(0);
  game.tap('btnGetWay');
  await game.settle();
  expect(game.front).toBe('ShopView');
});

test('one press puts the best free pieces on, the next one takes them off', async () => {
  const { game, worn } = await dressing([30001], [30011], [30021, '2'], [30002], [30003], [30004]);
  expect([game.text('onePOBtn'), game.redDot('onePOBtn')]).toEqual(['一键穿戴', true]);
  game.tap('onePOBtn');
  await game.settle();
  // Piece 2 wins over the weaker piece 1, and piece 3 stays with hero 2 because only free pieces
  // are taken.
  expect([worn(1), worn(2), game.text('onePOBtn'), game.redDot('onePOBtn')]).toEqual([[2, 4, 5, 6], [3], '脱 装', false]);
  game.tap('onePOBtn');
  await game.settle();
  expect([worn(1), game.text('onePOBtn')]).toEqual([[], '一键穿戴']);
});

test('nothing to awaken costs nothing', () => {
  expect([ForgeHouseHelp.getIsShowAwakeRed([]), ForgeHouseHelp.getEquipAwakConf(1, 2, 3, 4)]).toEqual([{ isRed: true }, null]);
});
