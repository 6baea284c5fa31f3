import type { PyxRemouldData, PyxStrengData } from '../../../build/types/tables';
import { BagHelp } from '../../bag/BagHelp';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import type { AttrStep } from '../../ui/attr/AttrStepRow';
import { type Arm, nextRare, nextRefine, nextStar } from './steps';

/** What can be done with a holy weapon: more stars, a higher rarity, a purer blade. */
export const HolyWork = { STAR: 1, REMOULD: 2, REFINE: 3 } as const;
export type HolyWork = (typeof HolyWork)[keyof typeof HolyWork];

/** Looks up what holy weapons need and bring. */
export class HoTemCnf {
  /** Their numbers, in the order of their stands. */
  static get all(): number[] {
    return Object.keys(Conf.PyxUnlockData).map(Number);
  }

  /** The player's own weapon, or one as it would be new: that one has no id. */
  static armOf(itemNo: number): BagItemInfo {
    return BagModel.ins().getBagInfoByNo(itemNo) ?? BagHelp.bagInfo({ Id: 0, ItemNo: itemNo, Rare: Conf.ItemData[itemNo]?.Rare });
  }

  /** As good as it can become. */
  static bestOf(itemNo: number): BagItemInfo {
    return BagHelp.bagInfo({
      Id: 0, ItemNo: itemNo, Streng: lastKey(Conf.PyxStrengData[itemNo]), Rare: lastKey(Conf.PyxRemouldData[itemNo]),
      RefineGrade: lastKey(Conf.PyxRefineData[itemNo]),
    });
  }

  /** What its stars are made of. */
  static acCnf(itemNo: number): Pick<PyxStrengData, 'ItemNo'> {
    return Object.values(Conf.PyxStrengData[itemNo] ?? {})[0] ?? { ItemNo: 0 };
  }

  /** By rarity. */
  static remoulCnf(itemNo: number): Record<number, PyxRemouldData> {
    return Conf.PyxRemouldData[itemNo] ?? {};
  }

  /** "传说·沧海龙吟戟" */
  static nameOf({ ItemNo, Rare }: Arm): string {
    const row = Conf.ItemData[ItemNo];
    return `${HeroConfigsHelper.getRareName(Rare || row?.Rare || 1)}·${row?.ItemName ?? ''}`;
  }

  /** The skill that it has at a rarity. */
  static skillOf({ ItemNo, Rare = 0 }: Arm) {
    const rows = HoTemCnf.remoulCnf(ItemNo);
    const { SkillName = '', SkillIcon = 0, SkillLv } = Conf.HeroSkillDes[(rows[Rare] ?? Object.values(rows)[0])?.OpSkillTips ?? 0] ?? {};
    return { name: SkillName, icon: SkillIcon, words: SkillLv?.[0]?.SkillDepict ?? '' };
  }

  /** The same weapon after one more step of that work; nothing where there is none. */
  static risen(arm: Arm, work: HolyWork): Arm | undefined {
    const { Streng = 0, RefineGrade = 0 } = arm;
    if (work === HolyWork.STAR) return nextStar(arm) && { ...arm, Streng: Streng + 1 };
    if (work === HolyWork.REFINE) return nextRefine(arm) && { ...arm, RefineGrade: Math.max(0, RefineGrade) + 1 };
    const Rare = nextRare(arm);
    return Rare === undefined ? undefined : { ...arm, Rare };
  }

  /** What it adds now and after the next step. At the last one the values stand alone. */
  static getAttrList(arm: Arm, work: HolyWork): AttrStep[] {
    const next = HoTemCnf.risen(arm, work);
    return AttrSteps.of(AttrUtil.getPieceAttrs(arm), next && AttrUtil.getPieceAttrs(next));
  }

  // What can be done now

  static checkUp({ ItemNo }: Arm): { canUp: boolean; canChange: boolean; canRefine: boolean } {
    return { canUp: HoTemCnf.strRed(ItemNo), canChange: HoTemCnf.chaRed(ItemNo), canRefine: HoTemCnf.refineRed(ItemNo) };
  }

  static strRed(itemNo: number): boolean {
    const next = owned(itemNo, nextStar);
    return !!next && isOldEnough(next) && holds(next.ItemNo, next.NeedCnt);
  }

  static chaRed(itemNo: number): boolean {
    const rare = owned(itemNo, nextRare);
    const need = rare && HoTemCnf.remoulCnf(itemNo)[rare]?.NeedItem;
    return !!need && holds(need.ItemNo, need.Cnt);
  }

  static refineRed(itemNo: number): boolean {
    const next = owned(itemNo, (arm) => ((arm.Streng ?? 0) < Conf.PyxBaseData.RefineStar ? undefined : nextRefine(arm)));
    return !!next && isOldEnough(next) && next.NeedItems.every(({ ItemNo, ItemCnt }) => holds(ItemNo, ItemCnt));
  }

  /** Can it be woken? */
  static unlockRed(itemNo: number): boolean {
    const row = Conf.PyxUnlockData[itemNo];
    return !!row && !BagModel.ins().getBagInfoByNo(itemNo) && holds(row.ItemNo, row.NeedCnt);
  }

  static red(itemNo: number, work: HolyWork): boolean {
    return { [HolyWork.STAR]: HoTemCnf.strRed, [HolyWork.REMOULD]: HoTemCnf.chaRed, [HolyWork.REFINE]: HoTemCnf.refineRed }[work](itemNo);
  }

  /** The words for a step: "3星", "传说", "精炼2级". */
  static stepName(work: HolyWork, step: number): string {
    if (work === HolyWork.STAR) return `${step}星`;
    return work === HolyWork.REFINE ? `精炼${step}级` : (Lang as unknown as Record<string, string>)[`RARE_NAME_${step}`] ?? '';
  }
}

const lastKey = (rows: object = {}) => Math.max(0, ...Object.keys(rows).map(Number));
const holds = (itemNo: number, count: number) => BagModel.ins().getGoodsNumByNo(itemNo) >= count;
const isOldEnough = ({ RoleGrade }: { RoleGrade: number }) => RoleModel.ins().getAttrValue(RoleAttr.Grade) >= RoleGrade;

function owned<T>(itemNo: number, next: (arm: BagItemInfo) => T): T | undefined {
  const arm = BagModel.ins().getBagInfoByNo(itemNo);
  return arm && next(arm);
}
