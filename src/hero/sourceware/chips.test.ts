/*
 * Plays the chip pages from the player's side: recycling, compounding, the tip and research. Each
 * test enters with a chosen set of chips on one tab, taps parts by name and lets the game settle
 * before it looks. Results are read from the views, from the client's models and from the state of
 * the game's world, so a client that drifts from that world fails. Refused requests and a lost
 * line are staged by helpers.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { BagModel } from '../../bag/BagModel';
import { frames } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { SourceWareModel } from './SourceWareModel';

const LUTE = 105, CRYSTAL = 120305, COMPASS = 120304;
/**
 * The same numbers as in SourceTab.
 */
const [BAG, COMPOUND, RESEARCH] = [2, 3, 4];

/** Chips by their numbers, with ids from 1; the first one is held by a ware. */
async function enter(tab: number, chips: readonly number[], numbers: Record<string, number> = {}): Promise<Game> {
  // Ids follow the order of the list, so the first chip is Id 1 and sits in ware 105; a
  // WearSourceNo of 0 leaves the others free.
  const pieces = chips.map((ItemNo, i) => ({ Id: i + 1, ItemNo, Amount: 1, WearSourceNo: i ? 0 : LUTE }));
  const stacks = [{ Id: 90, ItemNo: CRYSTAL, Amount: 12 }, { Id: 91, ItemNo: COMPASS, Amount: 12 }];
  const game = await play({
    role: { numbers: { Grade: 60, ...numbers } }, bag: { items: [...pieces, ...stacks], lastId: 99 },
    wares: { list: [{ s_source_no: LUTE, source_no: 5, ware_state: 2 }] },
  });
  await game.open('SourceWareMainView', tab);
  return game;
}

const tap = async (game: Game, name: string, row?: number) => {
  // Compared with undefined because row 0 is a real row.
  if (row === undefined) game.tap(name);
  else game.row(name, row).tap();
  await game.settle();
};
/**
 * Makes the world turn down the next request with this id. It holds for one request: the first
 * test repeats the same tap and succeeds.
 */
const refuse = async (game: Game, id: number) => {
  MainSocket.ins.sendMsg(3101, { text: `refuse ${id}` }, () => {});
  await game.settle();
};
/**
 * Drops the line, lets it come up again and gives the client eight seconds to recover.
 */
const cut = async (game: Game) => {
  frames.frame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
};
/**
 * The client's view of the chips, free and fitted, against the world's in kept. Both are sorted by
 * Id, so the order in the bag doesn't matter. The bound of 130001 in kept leaves out the crystals
 * and compasses.
 */
const chipNos = () => SourceWareModel.ins().getChipsFromBag(true).map(({ Id, ItemNo }) => [Id, ItemNo]).sort(([a], [b]) => a! - b!);
const kept = (game: Game) =>
  game.world.state.bag.items.filter(({ ItemNo }) => ItemNo >= 130001).map(({ Id, ItemNo }) => [Id, ItemNo]).sort(([a], [b]) => a! - b!);

test('a chip rises where it sits and eats two of its rarity; a refusal takes nothing', async () => {
  const game = await enter(COMPOUND, [130001, 130002, 130003, 130004, 130012]);
  await tap(game, 'list', 0);
  expect([game.text('labNext'), game.part('list').rows.length]).toEqual(['传说源甲芯片', 3]);
  await tap(game, 'btnGo');
  await tap(game, 'btnFill');
  await refuse(game, 1833);
  await tap(game, 'btnGo');
  // Two messages: one for the missing chips, one for the refusal. All five chips are still there.
  expect([game.told[0], game.told.length, chipNos().length]).toEqual(['还需要2枚同品质芯片', 2, 5]);
  await tap(game, 'btnGo');
  // Crystals fall from 12 to 7, so the compound was paid once and the refused try cost nothing.
  expect([game.front, BagModel.ins().getItemNum(CRYSTAL)]).toEqual(['SourceWareCompoundSuccessView', 7]);
  // Two of five chips are eaten. The risen one keeps Id 1, and therefore its place in the ware.
  expect([chipNos().length, chipNos()[0], chipNos()]).toEqual([3, [1, 130021], kept(game)]);
  expect(SourceWareModel.ins().getChipBySNoAndPos(LUTE, 2)[0]?.ItemNo).toBe(130021);
  Vclose('SourceWareCompoundSuccessView');
  await tap(game, 'btnFill');
  expect(game.told.at(-1)).toBe('同品质的芯片不足');
});

test('recycled chips are worth experience; a level tells itself, and the held chip is not among them', async () => {
  const game = await enter(BAG, [130001, 130011, 130012, 130013, 130021]);
  // The held chip counts towards the room, 5, but has no row among the 4.
  expect([game.text('labRoom'), game.text('labWorn'), game.part('list').rows.length]).toEqual(['容量　5/500', '(1件已装备)', 4]);
  const recycle = async () => {
    await tap(game, 'btnSmelt');
    // btnSmelt only asks; the second button of the window confirms.
    Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap', undefined);
    await game.settle();
  };
  const has = () => [RoleAttr.SourceChipGrade, RoleAttr.SourceChipExp].map((key) => RoleModel.ins().getAttrValue(key));
  await tap(game, 'btnRecycle');
  await tap(game, 'rarities', 0);
  await refuse(game, 1885);
  await recycle();
  expect([has(), game.told.length]).toEqual([[0, 0], 1]);
  // The rarity is still chosen after the refusal, so it isn't tapped again.
  await recycle();
  expect([has(), game.told.at(-1)]).toEqual([[0, 30], '强化成功，经验+30']);
  await tap(game, 'rarities', 0);
  await recycle();
  expect([has(), game.told.at(-1), chipNos()]).toEqual([[1, 80], '回收等级升至1级', [[1, 130001]]]);
});

test('the tip of a chip leads to its compound, and to research, from where the player comes back', async () => {
  const game = await enter(BAG, [130001, 130002, 130003]), view = Vmgr.getView('SourceWareMainView')!;
  const openTip = async () => {
    game.row('list', 0).tap('item');
    await game.settle();
    expect(game.front).toBe('TipSourceChip');
  };
  const press = async (at: number) => {
    new Seen(game.part('grpBtns').at(at)).tap();
    await game.settle();
  };
  await openTip();
  await press(0);
  expect(game.front).toBe('ItemGetWayView');
  game.row('list', 0).tap('btnGo');
  await game.settle();
  expect([game.front, view.getTabPaneIndex()]).toEqual(['SourceWareMainView', RESEARCH]);
  await tap(game, 'backBtn');
  expect([game.front, view.getTabPaneIndex()]).toEqual(['SourceWareMainView', BAG]);
  await openTip();
  await press(2);
  expect([view.getTabPaneIndex(), game.text('labChip')]).toEqual([COMPOUND, '源甲核心']);
});

test('free draws cost nothing and come back; ten cost ten, and what was found stands in the records', async () => {
  const game = await enter(RESEARCH, []), compasses = () => BagModel.ins().getItemNum(COMPASS);
  expect([game.text('labFree'), game.redDot('btnOne')]).toEqual(['免费次数 2/2', true]);
  for (let i = 0; i < 2; i++) {
    await tap(game, 'btnOne');
    expect([game.front, compasses()]).toEqual(['RewardView', 12]);
    Vclose('RewardView');
  }
  // A free draw takes ten minutes to return, and a few seconds have passed already.
  expect([game.text('btnOne'), game.text('labTime')]).toEqual(['探测1次', expect.stringMatching(/^09:5\d后恢复免费次数$/)]);
  await tap(game, 'btnTen');
  Vclose('RewardView');
  // Two free draws and ten paid ones make 12 in progress and 12 chips, but cost 10 compasses.
  expect([compasses(), SourceWareModel.ins().chipUIData!.progress_value, chipNos().length]).toEqual([2, 12, 12]);
  await tap(game, 'btnTen');
  // With 2 compasses left the tap leads to the ways to get more. The count stays at 3 requests:
  // two single draws and one of ten.
  expect([game.front, game.sent(1902).length]).toEqual(['ItemGetWayView', 3]);
  await game.open('SourceWareMainView', RESEARCH);
  game.part('chests').boxes[0].raise('tap', { data: {} });
  await game.settle();
  expect([game.front, game.world.state.chipResearch.taken]).toEqual(['RewardView', [10]]);
  Vclose('RewardView');
  await tap(game, 'btnRecords');
  expect([game.front, game.part('list').rows.length]).toEqual(['SourceResearchLogView', 3]);
  Vclose('SourceResearchLogView');
  await game.pass(600_000);
  expect(game.text('labFree')).toBe('免费次数 2/2');
});

test('a draw that is under way when the line is lost is made once or not at all', async () => {
  const game = await enter(RESEARCH, []);
  game.tap('btnTen');
  // The second tap comes before any answer and must not lead to a second draw.
  game.tap('btnTen');
  await cut(game);
  const { progress } = game.world.state.chipResearch;
  await game.open('SourceWareMainView', RESEARCH);
  expect([SourceWareModel.ins().chipUIData!.progress_value, chipNos()]).toEqual([progress, kept(game)]);
  // Holds for both outcomes: 12 left if nothing was drawn, 2 after ten. The free draws don't count
  // towards the ten.
  expect(BagModel.ins().getItemNum(COMPASS)).toBe(12 - progress);
});
