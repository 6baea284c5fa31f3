import type { SoulSpulsePointInfo } from '../../../../build/types/tables';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { type AttrRow, AttrUtil } from '../../../records/AttrUtil';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { MoneyType } from '../../../role/MoneyType';

/** What attribute skills a point gives itself, and the others that are lit with it. */
interface PointAttrs {
  self: number | undefined;
  other: number[];
}

/** What it takes to light a point, and what that gives. */
export interface PointActInfo {
  needSoul: number;
  needItems: Record<number, number>;
  /** The points to activate, the chosen one first; the roots light by themselves. */
  needActPoint: number[];
  treeAttr: PointAttrs;
  heroAttr: PointAttrs;
  skillNo: number[];
}

export interface PulseCost {
  itemNo: number | 'soulpower';
  Type: 'item' | 'soulpower';
  hasNum: number;
  num: number;
}

export const AttrOf = { TREE: 0, HERO: 1 } as const;

/** An attribute and whom it lifts, see `AttrOf`. */
export interface PulseAttr {
  data: AttrRow;
  type: number;
  /** What the points give that are lit with it. */
  gain?: string;
}

const SOUL_SORT_ATTR = ['Ack', 'MaxHp', 'Shield', 'AckRate', 'MaxHpRate', 'ShieldRate'];
const ROOTS: readonly number[] = [1001, 2001, 3001];

/** The parent of each point, kept with the table that it was made from. */
let tree: { table: object; parents: ReadonlyMap<number, number> } | undefined;

function parentOf(point: number): number | undefined {
  const table = Conf.SoulSpulsePointInfo;
  if (tree?.table !== table) {
    const pairs = Object.entries(table).flatMap(([no, { NextInfo }]) => NextInfo.map((next: number) => [next, Number(no)] as const));
    tree = { table, parents: new Map(pairs) };
  }
  return tree.parents.get(point);
}

const rowOf = (point: number): Partial<SoulSpulsePointInfo> => Conf.SoulSpulsePointInfo[point] ?? {};
const listed = (value: number | undefined) => (value ? [value] : []);
const place = ({ key, data }: { key?: string; data?: { key: string } }) => {
  const at = SOUL_SORT_ATTR.indexOf(key ?? data?.key ?? '');
  return at < 0 ? SOUL_SORT_ATTR.length : at;
};

/** Looks up the points of the soul maps. */
export class SoulSpulseHelper {
  /** By state of a point: the action that shows it, for a big, a medium and a small one. */
  static readonly effectsMap = {
    acted: { b: 'da', m: 'zhong', s: 'xiao' },
    can_act: { b: 'da', m: 'zhong', s: 'xiao' },
    lingtu_dianliang: { b: 'lingtu_dianliang03', m: 'lingtu_dianliang02', s: 'lingtu_dianliang' },
    wai_kuang: { b: 'dawaikuo', m: 'zhongwaikuo', s: 'xiaowaikuo' },
  } as const;

  /** What turns in the middle of each map. */
  static readonly mainEff: Readonly<Record<number, string>> = { 1: 'lingtu_zhongxin01', 2: 'lingtu_zhongxin02', 3: 'lingtu_zhongxin03' };

  static isRoot(point: number): boolean {
    return ROOTS.includes(point);
  }

  /** The point and all before it, back to the root. */
  static sellPoints(point: number): number[] {
    const chain: number[] = [];
    for (let at: number | undefined = point; at && !chain.includes(at); at = parentOf(at)) chain.push(at);
    return chain;
  }

  static getThisPiontActInfo(active: readonly number[], point: number): PointActInfo {
    const points = SoulSpulseHelper.sellPoints(point).filter((one) => !active.includes(one)), needItems: Record<number, number> = {};
    for (const { ItemNo, ItemCnt } of points.flatMap((one) => rowOf(one).NeedItems ?? [])) {
      needItems[ItemNo] = (needItems[ItemNo] ?? 0) + ItemCnt;
    }
    const { treeNowAtrr, heroNowAtrr, treeAtrr, heroAtrr } = SoulSpulseHelper.getPointAttr(points, point);
    return {
      needSoul: points.reduce((sum, one) => sum + (rowOf(one).NeedSoul ?? 0), 0),
      needItems,
      needActPoint: points.filter((one) => !SoulSpulseHelper.isRoot(one)),
      treeAttr: { self: treeNowAtrr, other: treeAtrr },
      heroAttr: { self: heroNowAtrr, other: heroAtrr },
      skillNo: points.flatMap((one) => listed(rowOf(one).SkillsDesc)),
    };
  }

  /** What a point gives, and what the others of a list do. */
  static getPointAttr(points: readonly number[], point: number) {
    const others = points.filter((one) => one !== point);
    const { TreeAttrSkill: treeNowAtrr, HeroAttrSkill: heroNowAtrr } = points.includes(point) ? rowOf(point) : {};
    return {
      treeNowAtrr, heroNowAtrr,
      treeAtrr: others.flatMap((one) => listed(rowOf(one).TreeAttrSkill)),
      heroAtrr: others.flatMap((one) => listed(rowOf(one).HeroAttrSkill)),
    };
  }

  /** Has enough soul power been spent for a map? */
  static checkMapStu(map: number): boolean {
    return RoleModel.ins().getAttrValue<number>(RoleAttr.EatSoulPower) > (Conf.SoulSpulseMapInfo[map]?.UnlockNeed ?? Infinity);
  }

  /** Can a point be lit by itself? */
  static checkPointCanUp(point: number, active: readonly number[]): boolean {
    const { NeedSoul = 0, NeedItems } = rowOf(point), parent = parentOf(point);
    if (!parent || !active.includes(parent) || RoleModel.ins().getAttrValue<number>(RoleAttr.SoulPower) < NeedSoul) return false;
    return !NeedItems || BagModel.ins().getGoodsNumByNo(NeedItems.ItemNo) >= NeedItems.ItemCnt;
  }

  static findCanUp1(all: readonly number[], active: readonly number[]): boolean {
    return all.length !== active.length && all.some((point) => !active.includes(point) && SoulSpulseHelper.checkPointCanUp(point, active));
  }

  /** The same for a whole map, whose first step lights the root too. */
  static canLight(map: number, active: readonly number[]): boolean {
    const { AllPoints = [] } = Conf.SoulSpulseMapInfo[map] ?? {};
    if (active.length) return SoulSpulseHelper.findCanUp1(AllPoints, active);
    return (rowOf(AllPoints[0] ?? 0).NextInfo ?? []).some((point) => {
      const { needSoul, needItems } = SoulSpulseHelper.getThisPiontActInfo(active, point);
      return SoulSpulseHelper.getActCost(needSoul, needItems).every(({ hasNum, num }) => hasNum >= num);
    });
  }

  static getActCost(needSoul: number, needItems: Readonly<Record<number, number>>): PulseCost[] {
    const items = Object.entries(needItems).map(([no, num]): PulseCost => {
      return { itemNo: Number(no), Type: 'item', hasNum: BagModel.ins().getGoodsNumByNo(Number(no)), num };
    });
    if (!needSoul) return items;
    const hasNum = RoleModel.ins().getMoneyValue(MoneyType.SoulPower) || 0;
    return [{ itemNo: 'soulpower', Type: 'soulpower', hasNum, num: needSoul }, ...items];
  }

  /** All that these points give together. */
  static getPiontsTotall(points: readonly number[]): { arr: PulseAttr[]; skillNo: number[] } {
    const rowsOf = (type: number, key: 'HeroAttrSkill' | 'TreeAttrSkill') =>
      Object.entries(SoulSpulseHelper.sum(points.flatMap((point) => listed(rowOf(point)[key])))).map(([name, value]) => {
        return { data: AttrUtil.parseAttrData(name, value), type };
      });
    const arr = [...rowsOf(AttrOf.HERO, 'HeroAttrSkill'), ...rowsOf(AttrOf.TREE, 'TreeAttrSkill')].sort(SoulSpulseHelper.sortSoulAtrr);
    return { arr, skillNo: points.flatMap((point) => listed(rowOf(point).SkillsDesc)) };
  }

  /** What these attribute skills add together. */
  static sum(skills: readonly number[]): Record<string, number> {
    return AttrUtil.combineAttrObjs(...skills.map((no) => Conf.AttrSkillData[no] ?? {})) as Record<string, number>;
  }

  static sortSoulAtrr(this: void, a: { key?: string; data?: { key: string } }, b: { key?: string; data?: { key: string } }): number {
    return place(a) - place(b);
  }
}
