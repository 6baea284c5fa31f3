import { nextRare, nextRefine, nextStar } from '../../src/hero/holy/steps';
import { ItemSubKind } from '../../src/records/itemKinds';
import { give } from '../bag/bag';
import { handOver, type Reward } from '../bag/rewards';
import { spend } from '../bag/spend';
import { ready } from '../battle/ready';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { changePiece, type Piece, pieceById, wornBy } from './gear';
import { lifts } from './lifts';

type Need = Readonly<{ ItemNo: number; ItemCnt: number }>;

const isArm = ({ ItemNo }: Piece) => tables.ItemData[ItemNo]!.SubKind === ItemSubKind.HOLY;
const newRare = ({ ItemNo }: Piece) => tables.ItemData[ItemNo]!.Rare;
const rareOf = (arm: Piece) => arm.Rare || newRare(arm);
const rewardsOf = (needs: readonly Need[]): Reward[] => needs.map(({ ItemNo: no, ItemCnt: count }) => ({ tagtype: 'item', no, count }));

/** Who carries a holy weapon has its skill. */
export const holySkills = lifts((player, { Id }) => ({
  skills: wornBy(player, Id).filter(isArm).flatMap((arm) => tables.PyxRemouldData[arm.ItemNo]?.[rareOf(arm)]?.OpSkillTips ?? []),
}));

function armById(player: Player, id: number): Piece {
  const arm = pieceById(player, id);
  ready();
  return isArm(arm) ? { ...arm, Rare: rareOf(arm) } : refuse(3500);
}

const change = (player: Player, { Id }: Piece, what: Partial<Piece>) => {
  changePiece(player, pieceById(player, Id), what);
  return { item_id: Id };
};

function askGrade(player: Player, grade: number) {
  if (numberOf(player, 'Grade') < grade) refuse(3514);
}

export default handlers({
  997: (player, { item_no }) => {
    const { ItemNo: no, NeedCnt: count } = tables.PyxUnlockData[item_no] ?? refuse(213);
    const { items } = player.state.bag;
    if (items.some(({ ItemNo }) => ItemNo === item_no)) refuse(3507);
    spend(player, [{ tagtype: 'item', no, count }]);
    give(player, item_no, 1);
    return { item_id: player.state.bag.items.find(({ ItemNo }) => ItemNo === item_no)!.Id };
  },

  995: (player, { item_id }) => {
    const arm = armById(player, item_id);
    const { RoleGrade, ItemNo: no, NeedCnt: count } = nextStar(arm) ?? refuse(3503);
    askGrade(player, RoleGrade);
    spend(player, [{ tagtype: 'item', no, count }]);
    return change(player, arm, { Streng: (arm.Streng ?? 0) + 1 });
  },

  996: (player, { item_id }) => {
    const arm = armById(player, item_id);
    const Rare = nextRare(arm) ?? refuse(3503);
    const { NeedItem } = tables.PyxRemouldData[arm.ItemNo]![Rare]!;
    if (NeedItem) spend(player, [{ tagtype: 'item', no: NeedItem.ItemNo, count: NeedItem.Cnt }]);
    return change(player, arm, { Rare });
  },

  994: (player, { item_id }) => {
    const arm = armById(player, item_id);
    const { Diamond } = tables.PyxResetData[arm.Rare!] ?? refuse(3516);
    const passed = Object.entries(tables.PyxRemouldData[arm.ItemNo]!).filter(([rare]) => Number(rare) <= arm.Rare!);
    spend(player, [{ tagtype: 'realyuanbao', count: Diamond }]);
    const reply = change(player, arm, { Rare: newRare(arm) });
    const needs = passed.flatMap(([, { NeedItem }]) => (NeedItem ? { ItemNo: NeedItem.ItemNo, ItemCnt: NeedItem.Cnt } : []));
    return { ...reply, reward: handOver(player, rewardsOf(needs)) };
  },

  1997: (player, { item_id }) => {
    const arm = armById(player, item_id);
    const { RoleGrade, NeedItems } = nextRefine(arm) ?? refuse(3503);
    if ((arm.Streng ?? 0) < tables.PyxBaseData.RefineStar) refuse(3515);
    askGrade(player, RoleGrade);
    spend(player, rewardsOf(NeedItems));
    return change(player, arm, { RefineGrade: (arm.RefineGrade ?? 0) + 1 });
  },

  2028: (player, { item_id }) => {
    const arm = armById(player, item_id);
    const { RefineGrade: grade = 0 } = arm;
    if (grade <= 0) refuse(3516);
    const passed = Object.entries(tables.PyxRefineData[arm.ItemNo]!).filter(([at]) => Number(at) <= grade);
    spend(player, [{ tagtype: 'realyuanbao', count: grade * tables.PyxBaseData.DelRefineNeedYuanbo }]);
    const reply = change(player, arm, { RefineGrade: 0 });
    return { ...reply, reward: handOver(player, rewardsOf(passed.flatMap(([, { NeedItems }]) => NeedItems))) };
  },
});
