/*
 * Checks the rules of the model on small, made-up sets of wares and chips. `own` starts a game
 * with them, and `red` reads what a red point slot has come to, mostly an object keyed by the
 * ware's own number. Many expected values follow from the order and rarity of wares in the real
 * configuration, so a change there can move them.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { FreeChips } from './FreeChips';
import { COPY_NOTICE, SourceWareModel } from './SourceWareModel';

/**
 * The kind defaults to the own number less 100: `ware(105, 2)` is of kind 5. Copies name their
 * kind themselves, as in `ware(131, 0, 5, 1)`.
 */
const ware = (s_source_no: number, ware_state: number, source_no = s_source_no - 100, is_copy = 0) =>
  ({ s_source_no, source_no, ware_state, is_copy });
/**
 * Six chips with numbers in a row; with `WearSourceNo` 0 they lie free, else that ware holds them.
 */
const chips = (first: number, WearSourceNo = 0) => [0, 1, 2, 3, 4, 5].map((i) => ({ ItemNo: first + i, Amount: 1, WearSourceNo }));
const red = (slot: number) => SourceWareModel.ins().sourceArr[slot];

async function own(list: object[], items: object[] = [], numbers: object = {}, skills: Record<number, number> = {}): Promise<Game> {
  return play({
    wares: { list: list as any[], skills }, role: { numbers: { Grade: 60, MaxSourceCnt: 3, ...numbers } },
    bag: { items: items.map((item, i) => ({ Id: i + 1, ...item })) as any[], lastId: items.length },
  });
}

test('copies are numbered by their own numbers, those of each kind apart', async () => {
  await own([ware(105, 2), ware(131, 0, 5, 1), ware(125, 0, 5, 1), ware(126, 0, 3, 1)]);
  // 131 is listed before 125 but becomes the second copy, since 125 is lower. 126 is of another
  // kind and starts at 1 again; an unknown number gives an empty name.
  const names = [105, 131, 125, 126, 7].map((no) => SourceWareModel.ins().getSourceName(no));
  expect(names).toEqual(['太虚琴', '太虚琴(镜像体2号)', '太虚琴(镜像体1号)', '流云扇(镜像体1号)', '']);
});

test('what could leave use is listed by rarity, each ware before its copies', async () => {
  await own([ware(103, 2), ware(105, 2), ware(125, 2, 5, 1), ware(126, 2, 5, 1), ware(104, 1), ware(102, 2)]);
  // 104 is awake but not in use, and 102 is the ware asked about, so both are left out.
  expect(SourceWareModel.ins().getSwitchList(102).map(({ s_source_no }) => s_source_no)).toEqual([105, 125, 126, 103]);
});

test('the rarest ware that could hold six chips is to be woken; where no more can be awake, only one above the least', async () => {
  // In the third case the one place is taken by kind 1, and 4 is above it, so 104 is red. In the
  // last, kind 6 is awake and 4 isn't above that: the ware is still named, but with `false`.
  const cases: [awake: number[], most: number, woken: unknown][] = [
    [[], 3, { 104: true }], [[101], 3, { 104: true }], [[101], 1, { 104: true }], [[106], 1, { 104: false }],
  ];
  for (const [awake, most, woken] of cases) {
    // Only chips of the least rarity lie free, and wares 5 and 6 take none of those.
    await own([101, 102, 103, 104, 105, 106].map((no) => ware(no, awake.includes(no) ? 1 : 0)), chips(130011), { MaxSourceCnt: most });
    expect(red(4)).toEqual(woken);
  }
});

test('a place is red for a better free chip, and while it is empty for any that fits', async () => {
  await own([ware(101, 2), ware(105, 0)], [...chips(130001, 101), { ItemNo: 130011, Amount: 1 }, { ItemNo: 130022, Amount: 1 }]);
  // The same free chips light the second place of 101 and the fourth of 105, because what a place
  // takes depends on the ware.
  expect(red(7)).toEqual({ 101: [false, true, false, false, false, false], 105: [false, false, false, true, false, false] });
});

test('chips in use can be compounded while enough free ones of their rarity are there; the rarest ware goes first', async () => {
  const held = [...chips(130011, 101), ...chips(130001, 103)], free = [{ ItemNo: 130012, Amount: 1 }, { ItemNo: 130013, Amount: 1 }];
  const all = (on: boolean) => Array<boolean>(6).fill(on);
  // One free chip is too few, two are enough: the chip in use counts as the third.
  await own([ware(101, 2), ware(103, 2)], [...held, ...free.slice(1)]);
  expect(red(8)).toEqual({ 101: all(false), 103: all(false) });
  await own([ware(101, 2), ware(103, 2)], [...held, ...free]);
  expect(red(8)).toEqual({ 101: all(true), 103: all(false) });
});

test('a hero carries as many wares as the cube allows, and no two of a kind', async () => {
  await own([ware(101, 2), ware(103, 2), ware(131, 2, 1, 1)], [], { SourceCubeGrade: 4 }, { 3: 1 });
  const model = SourceWareModel.ins();
  // Skill 1 is known with grade 0 and must not count as awake.
  model.postCubeInfo({ skill_info: [{ unlock_no: 3, skill_grade: 1 }, { unlock_no: 1, skill_grade: 0 }] });
  const worn = (no: number) => ({ ...model.getOneSourceBySNo(no)!, pos_no: 1 });
  const carrier = (...nos: number[]) => Object.assign(new HeroItemInfo(1001), { sourceInfo: nos.map(worn) });
  expect(model.heroTakeonCnt).toBe(3);
  // 131 is a copy of the same kind as 101, so a hero with either of them can't take 101.
  expect([[], [103], [131], [101]].map((nos) => model.getCanUpHero(101, [carrier(...nos)]))).toEqual([true, true, false, false]);
  // With a limit of 1 the hero who has 103 is full, but one free hero in the list is enough for a
  // yes.
  expect([model.getCanUpHero(101, [carrier(103)], 1), model.getCanUpHero(101, [carrier(103), carrier()], 1)]).toEqual([false, true]);
  // The skills stay as they were; the lower cube level alone brings the limit down.
  RoleModel.ins().setAttrValue(RoleAttr.SourceCubeGrade, 3);
  expect(model.heroTakeonCnt).toBe(2);
});

test('the notice of copies waits for the id under which the player may have ticked it away', async () => {
  const game = await own([ware(105, 2)]), model = SourceWareModel.ins(), role = RoleModel.ins(), uid = role.getAttrValue(RoleAttr.Uid);
  expect([model.copyInfo, red(9)]).toEqual([{ is_open: 1 }, true]);
  // Puts the model where the id hasn't arrived yet, so the news of copies has to wait for it.
  role.setAttrValue(RoleAttr.Uid, 0);
  model.onCopyInfo({ is_open: 1 });
  model.postCopyOpen();
  await game.settle();
  expect(red(9)).toBe(false);
  // The id comes back as a change of attribute, which is what the model listens for; nobody calls
  // `postCopyOpen` here.
  role.setAttrValue(RoleAttr.Uid, uid);
  await game.settle();
  expect(red(9)).toBe(true);
  CommonUtils.saveCheckBState(COPY_NOTICE, true);
  model.postCopyOpen();
  await game.settle();
  expect(red(9)).toBe(false);
});

test('what recycled chips bring is told, unless a new level says it', async () => {
  const game = await own([]), model = SourceWareModel.ins();
  model.lastRecyleLv = 0;
  model.postDelChip({ add_exp: 30 });
  // The level is now 1 while the remembered one is 0, so the second message is left out and just
  // the first is told.
  RoleModel.ins().setAttrValue(RoleAttr.SourceChipGrade, 1);
  model.postDelChip({ add_exp: 50 });
  expect(game.told).toEqual(['强化成功，经验+30']);
});

test('many chips are gathered once for all places', () => {
  const place = { SubKind: 1301, Rare: 4 }, chip = (ItemNo: number, Appreisal: number) => ({ Id: 1, ItemNo, Amount: 1, Appreisal });
  expect(Conf.ItemData[130011]!.Rare).toBe(2);
  const free = new FreeChips([chip(130011, 900), chip(130001, 5), chip(130001, 8), chip(130002, 99)]);
  // The 900 is of rarity 2 and drops out where rarity 4 is asked, leaving the better of 5 and 8.
  // Without a rarity it wins, and a kind with no free chip gives -Infinity.
  expect([place, { SubKind: 1301 }, { SubKind: 1303 }].map((one) => free.bestFor(one))).toEqual([8, 900, -Infinity]);
  expect(free.counts).toEqual({ 2: 1, 4: 3 });
});
