import type { liferune } from '../../../build/types/messages';
import type { LifeRuneGrade } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { StringUtils } from '../../framework/util/StringUtils';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import type { AttrStep } from '../../ui/attr/AttrStepRow';

export type LifeRune = liferune.LifeRuneInfo;

/** A rune as it is shown at a level. */
export interface RuneShow {
  runeNo: number;
  ItemNo: number;
  Streng: number;
  name: string;
  level: LifeRuneGrade;
  /** What it becomes by a level, or by an exchange. */
  isNext?: boolean;
  isExchange?: boolean;
}

interface RuneCost {
  itemNo: number | string;
  num: number;
}

let runes: { table: object; of: Record<number, number[]> } | undefined;

/** Knows the life runes of heroes. */
export class LifeRuneHelper {
  /** The numbers of those that a hero chooses between. */
  static getRuneNos(heroNo: number): readonly number[] {
    const table = Conf.LifeRuneData;
    if (runes?.table !== table) {
      runes = { table, of: {} };
      for (const [no, { HeroNo }] of Object.entries(table)) (runes.of[HeroNo] ??= []).push(Number(no));
    }
    return runes.of[heroNo] ?? [];
  }

  /** Nothing where there is no such level. */
  static setLifeRuneInfo(runeNo: number, level: number): RuneShow | undefined {
    const row = Conf.LifeRuneData[runeNo];
    const grade = LifeRuneHelper.getLifeRunUpGradeInfo(runeNo, level);
    return row && grade && { runeNo, ItemNo: row.ItemNo, Streng: level, name: row.Name, level: grade };
  }

  static getHeroActiveLifeRune(heroNo: number, level: number): RuneShow[] {
    return LifeRuneHelper.getRuneNos(heroNo).flatMap((no) => LifeRuneHelper.setLifeRuneInfo(no, level) ?? []);
  }

  /** What the level is, and what it takes to come there. */
  static getLifeRunUpGradeInfo(runeNo: number, level: number): LifeRuneGrade | undefined {
    return Conf.LifeRuneGrade[Conf.LifeRuneData[runeNo]?.GradeId ?? 0]?.[level];
  }

  /** What the next level costs. */
  static getUpGardeCost(runeNo: number, level: number): { itemNo: number; num: number; hasNum: number }[] {
    const { NeedItem = [] } = LifeRuneHelper.getLifeRunUpGradeInfo(runeNo, level + 1) ?? {};
    return NeedItem.map(({ ItemNo, ItemCnt }) => ({ itemNo: ItemNo, num: ItemCnt, hasNum: BagModel.ins().getGoodsNumByNo(ItemNo) }));
  }

  static getExchangCost(runeNo: number, level: number): RuneCost[] {
    const { Exchange = 0 } = LifeRuneHelper.getLifeRunUpGradeInfo(runeNo, level) ?? {};
    return [{ itemNo: 'realyuanbao', num: Exchange }];
  }

  static setSkillDes({ runeNo, level }: RuneShow): string {
    return StringUtils.format(Conf.LifeRuneData[runeNo]?.Des ?? '', level.Value);
  }

  /** What its level has brought. */
  static setUpGradeAttr({ runeNo, Streng, level }: RuneShow): AttrStep[] {
    return AttrSteps.of(LifeRuneHelper.getLifeRunUpGradeInfo(runeNo, Streng - 1)?.Attrs ?? {}, level.Attrs);
  }

  /** Has the hero come far enough? */
  static isOpen({ HeroNo, Rare }: HeroItemInfo): boolean {
    return Rare >= (Conf.LifeRuneUnlock[HeroNo]?.Rare ?? Infinity);
  }
}
