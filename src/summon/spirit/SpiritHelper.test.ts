/*
 * Checks the answers of `SpiritHelper` against the game's own tables, mostly without opening a
 * window. `begin` starts a game with the given stacks in its bag; blessings, tasks and the tree
 * are then put straight into the models, since the helper reads them from there. Some tests also
 * change a table first, so that the numbers they expect can be worked out by hand.
 */
import { beforeEach, expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { pretend } from '../../framework/event/features';
import { AttrUtil } from '../../records/AttrUtil';
import { TaskModel } from '../../welfare/task/TaskModel';
import { SH, SpiritHelper } from './SpiritHelper';
import { SpiritModel } from './SpiritModel';

/**
 * `CLOUD` and `CLOUD_2` are two items of one kind, which matters wherever kinds are compared.
 */
const CLOUD = 110001, CLOUD_2 = 110101, MARTEN = 110002, MOON = 110003, ESSENCE = 110026;
const stack = (Id: number, ItemNo: number, Amount: number, more = {}) => ({ Id, ItemNo, Amount, ...more });

/** With these stacks in the bag. */
const begin = (...items: ReturnType<typeof stack>[]) => play({ bag: { items, lastId: items.length } });

/**
 * Puts blessings on career 1 without asking the server; a row is unlocked unless told otherwise.
 */
const wear = (info: [name: string, value: number, lock?: boolean][]) =>
  Object.assign(SpiritModel.ins(), { career: 1, baptizeInfo: info.map(([name, value, lock = false]) => ({ name, value, lock })) });

// Each test starts without the tree; the one that needs it pretends its own, which must not reach
// the next.
beforeEach(() => pretend('SpiritTreeModel', null));

test('the places of a line-up take records however they are spelt, and open with the tree', async () => {
  await begin(stack(1, CLOUD, 2), stack(2, MOON, 1));
  expect(SH).toBe(SpiritHelper);
  // The fields are spelt in different ways on purpose, and place 3 is named twice: the first
  // record wins. Grade 10 opens places 1 and 2, as their bounds are 1 and 10.
  const slots = SH.getSpiritArr([{ Pos: 2, ItemNo: MOON }, { pos: 3, item_no: CLOUD }, { pos: 3, item_no: MARTEN }], 10, true);
  expect(slots).toEqual([
    { Pos: 1, ShowPos: true, isOpen: true }, { Pos: 2, ItemNo: MOON, ShowPos: true, isOpen: true },
    { Pos: 3, ItemNo: CLOUD, ShowPos: true, isOpen: false }, { Pos: 4, ShowPos: true, isOpen: false },
  ]);
  // Without a grade it counts as 0, which is below even the first bound.
  expect(SH.getSpiritArr().map(({ isOpen }) => isOpen)).toEqual([false, false, false, false]);
  // No stack has the number 77, so place 4 stays without a spirit.
  const own = SH.setSpiritForm([{ pos: 2, id: 2 }, { pos: 4, id: 77 }]);
  expect(own.map(({ bagInfo }) => bagInfo?.ItemNo)).toEqual([undefined, MOON, undefined, undefined]);
  const plots = SH.treePlotInfos([{ pos: 2, item_id: 5 }]);
  expect(plots.map(({ openLim, spiritId }) => [openLim, spiritId])).toEqual([[1, ''], [10, 5], [20, ''], [30, '']]);
});

test('a kind stands on the tree once; its own place may change it', async () => {
  await begin(stack(1, CLOUD, 1), stack(2, CLOUD_2, 1), stack(3, MOON, 1));
  const candidates = (pos: number) => SH.getAterArr(pos).map(({ Id }) => Id);
  // As long as there is no tree, nobody can be put on it.
  expect(candidates(1)).toEqual([]);
  const getSpirilData = () => [3, 1, 2].map((id) => SH.getSpirilById(id)!);
  pretend('SpiritTreeModel', { treeTypePreset: { formations: [{ forms: [{ pos: 1, id: 1 }] }] }, getSpirilData });
  // Stack 1 stands at place 1. That place may take anybody, but at place 2 its kind is taken,
  // which rules out stack 2 as well. The order of `getSpirilData` is kept.
  expect([candidates(1), candidates(2)]).toEqual([[3, 1, 2], [3]]);
});

test('a spirit never eats itself, nor anybody on the tree', async () => {
  await begin(
    stack(1, CLOUD, 2), stack(2, CLOUD, 2), stack(3, CLOUD, 9, { IsWarElf: 2 }), stack(4, CLOUD_2, 1), stack(5, MARTEN, 1),
    stack(6, ESSENCE, 7),
  );
  const eats = (no: number, star: number, id: number, isWarElf = 0) => {
    const [copies, item] = SH.getUpStarCost(no, Conf.ItemData[no]!.Rare, star, id, isWarElf);
    return [copies!.Id!.map(({ item_id, item_cnt }) => [item_id, item_cnt]), copies!.hasNum, item!.hasNum];
  };
  // With two copies needed, the cost may have to come from two stacks.
  Object.assign(Conf.ElfUpStar[2]![2]!.NeedElf, { NeedCnt: 2 });
  // Stack 1 holds two but keeps the spirit itself, so it gives one and stack 2 the other. Of the
  // four copies off the tree, three count.
  expect(eats(CLOUD, 1, 1)).toEqual([[[1, 1], [2, 1]], 3, 7]);
  // Here the spirit stands on the tree, so it is not among the four copies and nothing is held
  // back.
  expect(eats(CLOUD, 1, 3, 2)).toEqual([[[1, 2]], 4, 7]);
  // It costs copies of another item than itself, so again nothing is held back.
  expect(eats(CLOUD_2, 2, 4)).toEqual([[[1, 2]], 4, 7]);
  // The only one that there is.
  expect(eats(MARTEN, 1, 5)).toEqual([[], 0, 7]);
  // After the last star there is no further step, hence no cost.
  expect(SH.getUpStarCost(110501, 2, 6, 9)).toEqual([]);
  // Rarity is equal, so the stars decide before `Appreisal` is looked at.
  expect(SH.spSort({ Rare: 2, Star: 3 } as never, { Rare: 2, Star: 1, Appreisal: 9 } as never)).toBeLessThan(0);
});

test('blessings have the colour of their range, and count for every suit of a lower one', async () => {
  await begin();
  wear([['Ack', 200, true], ['MaxHp', 350], ['Ack', 40]]);
  // 'Ack' with 200 has colour 3 and so counts for 1 and 2 too. The second 'Ack' adds nothing, as a
  // name stands once in each colour.
  expect(SH.getSuit()).toEqual({ 1: ['Ack', 'MaxHp'], 2: ['Ack'], 3: ['Ack'] });
  // A value outside the ranges falls back to colour 1.
  expect([SH.getAttlColor(1, 'Ack', 1e6), SH.getLockArr(), SH.getLockNum(), SH.canLockNum(1)]).toEqual([1, [1], 1, 2]);
  // The extra costs are listed by number of locks from one on, so index 1 is the row for two. It
  // is the whole extra, not a sum over both locks.
  const { CostNum, CostMoney, LockCost } = Conf.SpiritBaptize[1]!, [money, items] = LockCost[1]!;
  expect(SH.getCostInfoList(1, 2).map(({ needNum }) => needNum)).toEqual([CostMoney + money, CostNum + items]);
  expect(SH.getCostInfo(1)).toMatchObject({ money: CostMoney, itemNum: CostNum });
  // The value is rare both times, but a locked row can't be lost in a wash.
  expect(SH.checkRareNoLock([{ name: 'Ack', value: 270, lock: true }])).toBe(false);
  expect(SH.checkRareNoLock([{ name: 'Ack', value: 270, lock: false }])).toBe(true);
  // The first suit counts as reached from here on and shows 3/3, though only two attributes are
  // worn. The second still goes by what is worn.
  SpiritModel.ins().maxSuit = 1;
  const [reached, open] = SH.getSuilDesc(1).split('\n');
  expect([reached, open]).toEqual([expect.stringContaining('3条蓝色属性激活（3/3）'), expect.stringContaining('4条紫色属性激活（1/4）')]);
  expect(SH.getMaxPreview(1)[0]).toEqual({ Attr: 'MaxHp', min: 300, max: 3299 });
});

test('a career opens once all of its tasks are done', async () => {
  await begin();
  const tasks = (...status: number[]) => {
    TaskModel.ins().setTasks({ type: 43, tasks: status.map((one, i) => ({ id: 4311 + i, lv: 1, progress: 0, status: one })) });
    return SH.checkTaskFinish(1);
  };
  // The entries run from left to right, so the first two see no tasks yet. One task of two is too
  // few, status 2 is still open, and 1 and 3 both count as done.
  expect([SH.checkTaskFinish(1), SH.checkTaskFinish(0), tasks(3), tasks(3, 2), tasks(1, 3)]).toEqual([false, false, false, false, true]);
});

test('the stages of the tree end at their bounds, and rates raise what heroes get', async () => {
  await begin();
  Conf.ElfTreesBase.TreeRareToGrade = [10, 20, 30];
  const stage = (grade: number) => Object.values(SH.getRareInfo(grade));
  // A bound belongs to the stage it ends: 10 is still stage 0, 11 is stage 1. Beyond the last
  // bound the stage goes on to 3 while the grade stays 30.
  expect([5, 10, 11, 30, 31].map(stage)).toEqual([[10, 0], [10, 0], [20, 1], [30, 2], [30, 3]]);
  // Rates are parts of 10000, so 1500 adds 15 percent: 1000 becomes 1150. 'MaxHp' has no rate here
  // and stays.
  Object.assign(Conf.ElfTreesAttrs, { 999: { AckRate: 1500 } });
  const raised = SH.getTreeOnHeroAttr(999, AttrUtil.getAttrArr({ Ack: 1000, MaxHp: 1000 }));
  expect(raised.map(({ key, attrValue }) => [key, attrValue])).toEqual([['MaxHp', '1000'], ['Ack', '1150']]);
  expect(SH.getTreeUpCost(41)).toBeUndefined();
  // A line that is new at the next grade has no earlier value and is taken as 0.
  expect(SH.getSpiritTreeUpAtrr(9).heroAtrr.every(({ attrNum, beforNum = 0 }) => attrNum > beforNum)).toBe(true);
});

test('eggs, cards and chances go by rarity', async () => {
  await begin();
  expect([CLOUD, MARTEN, MOON, 10011, 5].map((no) => SH.getEggItemRare(no))).toEqual([1, 2, 3, -1, -1]);
  expect([SH.getEggName(MARTEN), SH.getEggName(10011)]).toEqual(['spirit_egg_name2_png', '']);
  // The first two are spirits of rarity 6 and add up to 3; the essence is no spirit and goes under
  // 0. The rates come as text and must become numbers before they are added.
  const totals = [MOON, 110004, ESSENCE].reduce<{ type: number; Rate: number }[]>((sum, no) => SH.mergeArr(no, { Rate: '1.5' }, sum), []);
  expect(totals).toEqual([{ type: 6, Rate: 3 }, { type: 0, Rate: 1.5 }]);
  expect([2, 3, 6].map((type) => SH.getLabelText(type))).toEqual(['稀有灵宠', '其他道具', '传说灵宠']);
  const card = SH.getAtlasList()[0]!;
  // A card the server has not told of has -1 stars, so there is nothing to compare with yet. At
  // the last star both sides are the same row.
  expect(SH.getUpStarAttr(card).map(({ beforNum }) => beforNum)).toEqual([0, 0]);
  expect(SH.getUpStarAttr({ ...card, Star: card.MaxStar }).every(({ attrNum, beforNum }) => attrNum === beforNum)).toBe(true);
  expect(SH.getAtlasActAttr().map(({ key }) => key)).toEqual(['AckRate', 'MaxHpRate', 'Ack', 'MaxHp', 'Shield']);
  // One released spirit leaves 10, so three leave 30.
  expect(SH.getDelBackInfo(2, 1, 3)).toMatchObject([{ id: ESSENCE, compareParams: { num: 30 } }]);
});
