/*
 * Checks the red points of the spirit tree and the changing of a line-up against a played game.
 * Each test starts from its own bag with the tree at grade 10, sends requests through
 * SpiritTreeCtrl, lets the game settle and then reads SpiritTreeModel.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';
import { SpiritTreeHelper } from './SpiritTreeHelper';
import { SpiritTreeModel, TreeRed } from './SpiritTreeModel';

const CLOUD = 110001, MARTEN = 110002, ESSENCE = 110026;

/** Spirits with that many of each, of which the first of some stand on the tree. */
async function begin(...stacks: { ItemNo: number; Amount: number; Pos?: number }[]) {
  // Ids follow the order of the stacks from 1, so the tests can name a spirit by its position. A
  // Pos also marks the stack as standing on the tree.
  const items = [...stacks, { ItemNo: ESSENCE, Amount: 20 }].map((one, i) => ({ Id: i + 1, ...one, ...(one.Pos && { IsWarElf: 2 }) }));
  const game = await play({ bag: { items, lastId: items.length }, tree: { grade: 10 } }), model = SpiritTreeModel.ins();
  SpiritTreeCtrl.ins().sendTreeInfo();
  // Without the plans of the tree, postItemRed returns no places at all.
  SpiritTreeCtrl.ins().sendGetPreset(1, 1);
  await game.settle();
  return { game, model, red: (slot: number) => model.sourceArr[slot] };
}

test('red points tell of empty places, and of the best spirits that can rise, on the tree and in the bag', async () => {
  const onTree = { ItemNo: CLOUD, Amount: 1, Pos: 1 };
  const { game, model, red } = await begin(onTree, { ItemNo: CLOUD, Amount: 2 }, { ItemNo: MARTEN, Amount: 1 });
  // PLACE is keyed by place, ON_TREE by spirit id and IN_BAG by item number.
  expect([red(TreeRed.PLACE), red(TreeRed.ON_TREE), red(TreeRed.IN_BAG)]).toEqual([
    { 1: false, 2: true, 3: false, 4: false }, { 1: true }, { [CLOUD]: true },
  ]);
  SpiritTreeHelper.updHideBagUpstarRedState(true);
  model.postUpdBagUpstarRed();
  await game.settle();
  expect(red(TreeRed.IN_BAG)).toEqual({});
  // Shown again first, so that the empty result below comes from the last star and not from the
  // setting.
  SpiritTreeHelper.updHideBagUpstarRedState(false);
  // The player has a cloud with its last star already.
  model.postMaxStarPushInfo({ elf_no: [1101] });
  await game.settle();
  expect(red(TreeRed.IN_BAG)).toEqual({});
});

test('a better one in the bag comes before a rise on the tree', async () => {
  const { red } = await begin({ ItemNo: CLOUD, Amount: 1, Pos: 1 }, { ItemNo: CLOUD, Amount: 2 }, { ItemNo: 110101, Amount: 1 });
  // 110101 is of the same kind with more stars, so the cloud on the tree is passed over.
  expect([red(TreeRed.ON_TREE), red(TreeRed.IN_BAG)]).toEqual([{}, { 110101: true }]);
});

test('a place is changed in the line-up of its own type, whatever has come last', async () => {
  const { game, model } = await begin({ ItemNo: CLOUD, Amount: 1, Pos: 1 }, { ItemNo: MARTEN, Amount: 1 }), ctrl = SpiritTreeCtrl.ins();
  // This answer for type 2 becomes the latest one in the model; the change below must still build
  // on the line-up of type 1.
  ctrl.sendChangeBattle(2, 1, [], false);
  await game.settle();
  ctrl.doChangeBattle(2, 2, 1, 1);
  await game.settle();
  expect(game.sent(1505).at(-1)).toEqual({ battleType: 1, adType: 1, forms: [{ pos: 1, id: 1 }, { pos: 2, id: 2 }] });
  // One message only, as the first change asked for none.
  expect([game.told, model.getOnTreeSp()[0].length]).toEqual([['保存成功'], 2]);
});
