import type { HeroData, HeroUpRare } from '../../build/types/tables';
import type { Picture } from '../engine';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { CommonUtils } from '../framework/util/CommonUtils';

/** What the tables say of heroes. */
export class HeroConfigsHelper {
  static getHeroDataCnf(heroNo: number): HeroData | undefined {
    return Conf.HeroData[heroNo];
  }

  /** What a hero of that camp can reach at a star rank, and what the next one costs. */
  static getUpRareCnf(rare: number, camp: number): HeroUpRare | undefined {
    return Conf.HeroUpRare[rare]?.[camp];
  }

  /** The same cost in parts: heroes as [kind, rank, count], items as [number, count], and break stones. */
  static getUpRareNeedCnf(rare: number, camp: number) {
    const { NeedHero = [], NeedItem = [], NeedBreakItemCnt = 0 } = HeroConfigsHelper.getUpRareCnf(rare, camp) ?? {};
    const all = [...NeedHero, ...NeedItem];
    return { needHeros: NeedHero, needItems: NeedItem, breakStoneNum: NeedBreakItemCnt, all };
  }

  /** "史诗+"; without its half step "史诗". */
  static getRareName(rare: number, full = true): string {
    const name = Lang.RARE_NAME[rare - 1] ?? '';
    return full ? name : name.replace('+', '');
  }

  /** The colours of a rank's texts and of their outlines, as styled texts write them. */
  static getRareColor(rare: number): string[] {
    const row = Conf.HeroColor[rare] ?? Conf.HeroColor[1]!;
    return [row.TextColor, `0x${row.BorderColor.toString(16).padStart(6, '0')}`];
  }

  static getCampName(camp: number): string {
    return Lang.HERO_CAMP_NAME3[camp - 1] ?? '';
  }

  /** The highest level of a skill that a rank has unlocked; 0 where there is none. */
  static getSkillLv<T extends object>(levels: readonly T[], field: keyof T, rare: number) {
    const lv = levels.findLastIndex((level) => Number(level[field]) <= rare) + 1;
    return { skillLvCnf: levels[lv - 1], lv };
  }

  /** Shows the stars of a rank. */
  static setRareStarIcon(picture: Picture, rare: number): void {
    picture.source = CommonUtils.getStarByRare(rare);
  }

  /** Is the hero kept out of lists and of the handbook? */
  static judgeIsHide(heroNo: number): boolean {
    return !!Conf.HeroData[heroNo]?.IsHide;
  }
}
