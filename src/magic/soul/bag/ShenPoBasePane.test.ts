/*
 * Plays the soul bag window through the running game: each test fills a bag by `withSouls`, opens
 * the window, taps by part name and row, and reads back lists, labels and the bag model. Piece ids
 * follow the order of the given array, starting at 1, and the expected lists are written in those
 * ids. Taps made by the helpers wait for the game to settle, so what is read afterwards is up to
 * date.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { tapAll } from '../../../../tests/kit/tapAll';
import { BagModel } from '../../../bag/BagModel';
import { UniverseCtrl } from '../UniverseCtrl';

/**
 * Row indices in `viewTab`; the bag pane at 0 is the one shown on opening.
 */
const [SMELT, RESET] = [1, 2];
const [ALL, WATER, FIRE] = [0, 1, 4];
const [CRYSTAL, PLATE_JADE] = [201001, 201002];
/** Fire and water, of a common rarity and of a rare one. */
const [EMBER, DROP, FLAME] = [160001, 160003, 160009];

type Piece = readonly [itemNo: number, level?: number, hero?: number];

/**
 * An entry is item number, level (1 if left out) and wearer. Without a wearer neither `WearId` nor
 * `Pos` is set, so the piece counts as free.
 */
async function withSouls(pieces: readonly Piece[], diamonds = 1000) {
  const items = pieces.map(([ItemNo, Streng = 1, wearer], i) => (
    { Id: i + 1, ItemNo, Amount: 1, Streng, ...(wearer && { WearId: `${wearer}`, Pos: 1011 }) }
  ));
  const game = await play({
    heroes: { list: [{ Id: 1, HeroNo: 1001, Grade: 60, Rare: 20, LockType: 2 }], lastId: 1 }, bag: { items, lastId: 99 },
    campaign: { won: 49, last: 0, taken: [] },
    role: { numbers: { Grade: 60, RealYuanBao: diamonds } },
  });
  const settled = async (act: () => void) => {
    act();
    await game.settle();
  };
  await game.open('ShenPoBasePane');
  return {
    game,
    tap: (name: string) => settled(() => game.tap(name)),
    // All the rows are tapped before the one wait, so row numbers refer to the list as it stood
    // before the call.
    pick: (list: string, ...rows: number[]) => settled(() => rows.forEach((row) => game.row(list, row).tap())),
    element: (type: number) => settled(() => game.row('tabs', type).tap()),
    /** The numbers of the pieces above, and of those marked below. */
    above: () => game.part('listTop').rows.items.flatMap((one: any) => one?.BagItem.Id ?? []),
    marked: () => game.part('list').rows.items.filter((one: any) => one.IsSelect).map((one: any) => one.BagItem.Id),
    held: (no: number) => BagModel.ins().getItemNum(no),
  };
}

test('empty cells fill what is seen of the bag, from its first opening', async () => {
  const { game, element } = await withSouls([[EMBER]]);
  const cells = () => game.part('list').rows.length;
  const first = cells();
  await element(FIRE);
  await element(ALL);
  // Going to fire and back to all must leave the cell count as at first opening, which shows that
  // the height was already known then.
  expect([first, first > 5]).toEqual([cells(), true]);
});

test('pieces chosen under two elements melt together, to what was shown', async () => {
  const { game, tap, pick, element, above, marked, held } = await withSouls([[EMBER], [EMBER], [FLAME, 4], [DROP], [DROP, 1, 1]]);
  // Five pieces are in the bag, but the last is worn by hero 1 and is not counted.
  expect(game.text('labNum')).toBe('4/500');
  await pick('viewTab', SMELT);
  await element(FIRE);
  await pick('list', 0, 2);
  await element(WATER);
  // Pieces 1 and 3 stay chosen although the water list cannot mark them. That list has one row,
  // since the worn drop is left out.
  expect([above(), marked(), game.part('list').rows.length]).toEqual([[1, 3], [], 1]);
  await pick('list', 0);
  await element(FIRE);
  expect([above(), marked()]).toEqual([[1, 3, 4], [1, 3]]);
  await pick('listTop', 0);
  // Tapping a chosen piece at the top takes it back and unmarks its row below.
  expect([above(), marked()]).toEqual([[3, 4], [3]]);
  await tap('btnSmelt');
  // Read from the confirming window before the press, to be compared with what the bag holds
  // afterwards.
  const shown = game.part('list').rows.items.map(({ ItemNo, Num }: any) => [ItemNo, Num]);
  await tap('btnDo');
  expect([game.front, [PLATE_JADE, CRYSTAL].map((no) => [no, held(no)])]).toEqual(['RewardView', shown]);
  await tap('backRect');
  expect([above(), game.part('list').rows.length, game.part('btnSmelt').enabled]).toEqual([[], 2, false]);
});

test('one press chooses by rarity, twelve at most; what somebody puts on meanwhile is chosen no more', async () => {
  const { game, tap, pick, element, above } = await withSouls([...Array.from({ length: 13 }, () => [EMBER] as const), [FLAME]]);
  const chooseRare = async (at: number) => {
    await tap('btnOne');
    await pick('list', at);
    await tap('btnSure');
  };
  await pick('viewTab', SMELT);
  await pick('list', 13);
  await chooseRare(0);
  // The flame chosen by hand, id 14, is replaced and not added to: of thirteen embers the first
  // twelve are taken.
  expect(above()).toEqual(Array.from({ length: 12 }, (_, i) => i + 1));
  // Row 12 is the thirteenth ember; with twelve chosen the tap changes nothing.
  await pick('list', 12);
  expect(above().length).toBe(12);
  UniverseCtrl.ins().godsoulWearReq(1, 2, 1011);
  await game.settle();
  // Piece 2 is now worn and drops out, while the other eleven keep their order.
  expect(above()).toEqual([1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]);
  await element(WATER);
  await chooseRare(0);
  // No water piece is in the bag, so the rarity matches nothing: the earlier choice is emptied and
  // the player is told.
  expect([above(), game.told.at(-1)]).toEqual([[], '没有对应品质的命格']);
  await element(ALL);
  expect(above()).toEqual([]);
});

test('a piece is set back for its price, also from a hero; who cannot pay keeps it as it is', async () => {
  const { game, tap, pick, held } = await withSouls([[EMBER, 3, 1], [FLAME, 5], [DROP]], 20);
  const piece = (id: number) => BagModel.ins().getBagInfoById(id)!;
  await pick('viewTab', RESET);
  // The drop is at level 1 and has nothing to set back, so two of the three pieces are listed.
  expect(game.part('list').rows.length).toBe(2);
  await pick('list', 1);
  expect(game.text('btnReset')).toBe('50 重 置');
  await tap('btnReset');
  // The price of 50 is above the 20 held: level, crystals and choice all stay as they were.
  expect([game.told, piece(2).Streng, held(CRYSTAL), game.part('btnReset').enabled]).toEqual([['货币不足'], 5, 0, true]);
  await pick('list', 0);
  // The first row is the piece itself at level 1; the second is what comes back.
  const [, back] = game.part('listTop').rows.items;
  // Pressed twice without a wait between; the crystals held must still equal a single return.
  game.tap('btnReset');
  await tap('btnReset');
  expect([game.front, piece(1).Streng, piece(1).WearId, held(CRYSTAL)]).toEqual(['RewardView', 1, '1', back.Num]);
  await tap('backRect');
  // Piece 1 is back at level 1 and leaves the list, and the choice is forgotten.
  expect([game.part('list').rows.length, game.part('btnReset').enabled]).toEqual([1, false]);
});

test('from every button the player comes back', async () => {
  const { game, tap } = await withSouls([[EMBER, 2], [DROP]]);
  await tap('backBtn');
  expect(await tapAll(game, 'ShenPoBasePane')).toContain('ShenPoTabItem');
});
