import type { HeroSkillDes, HeroUpRareConf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { HERO_RARE1 } from '../../framework/util/constants';
import { StringUtils } from '../../framework/util/StringUtils';
import { RoleModel } from '../../role/RoleModel';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { HeroRareModel, Readiness } from './HeroRareModel';

/** Nobody stops there. */
const SKIPPED: readonly number[] = [3, 5];

export interface LimitCheck {
  validated: boolean;
  limitCnf?: HeroUpRareConf;
  /** Set where the player has too few heroes of some kind. */
  needHeros?: HeroUpRareConf['Hero'];
}

/** Who rises, and what he eats: heroes by id, cards by item number. */
export interface EatRecord {
  heroId: number;
  eatHeroIdList: number[];
  eatItems?: Record<number, { itemNo: number; cost: number }>;
}

/** What a star rank brings to a hero. */
export interface RareSkillInfo {
  lv: number;
  skillConfig: HeroSkillDes | undefined;
  skillLvCnf: HeroSkillDes['SkillLv'][number] | undefined;
  RareSkillDesc: readonly number[];
  gradeMax: number;
}

/** The steps from one star rank to the next, and what holds a hero back. */
export class HeroUpRareHelper {
  static isInvalidateRare(rare: number): boolean {
    return rare === HERO_RARE1;
  }

  static isSkipRare(rare: number): boolean {
    return SKIPPED.includes(rare);
  }

  static getNextRare(rare: number): number {
    return HeroUpRareHelper.isSkipRare(rare + 1) ? rare + 2 : rare + 1;
  }

  static getPreRare(rare: number): number {
    return HeroUpRareHelper.isSkipRare(rare - 1) ? rare - 2 : rare - 1;
  }

  /** Some ranks want other heroes who have come as far, or the time for it. */
  static checkUpRareLimit({ Rare }: HeroItemInfo): LimitCheck {
    const limitCnf = Conf.HeroUpRareConf[Rare];
    if (!limitCnf) return { validated: true };
    const { Hero, Role, World } = limitCnf;
    if (Hero && HeroRareModel.ins().upRareCache.getOverRareGradeLimitCnt(Rare) < Hero.amount) {
      return { validated: false, limitCnf, needHeros: Hero };
    }
    const { lv, serverAvgGrade } = RoleModel.ins();
    const isTime = (!Role && !World) || (!!Role && lv >= Role) || (!!World && serverAvgGrade >= World);
    return isTime ? { validated: true } : { validated: false, limitCnf };
  }

  /** Is everything chosen for the hero who is to rise? `asText` answers what else holds him back, if it is that. */
  static checkIsUpRare(asText = false): string | boolean {
    const model = HeroRareModel.ins();
    const target = model.rareFirstSelectInfo;
    if (!target) return false;
    const { priority, params } = model.getNeedHeroWhetherUpRare(target);
    if (priority === Readiness.LIMITED && params?.needHeros) {
      return asText && StringUtils.format(Lang.HERO_ARR_NUM, params.needHeros.amount);
    }
    return !asText && model.upRareCheck(true);
  }

  /** What the hero who is to rise eats. */
  static getEatHeroProp(): EatRecord {
    const model = HeroRareModel.ins();
    const heroId = model.rareFirstSelectInfo?.Id ?? 0;
    const record = { heroId, eatHeroIdList: [] as number[], eatItems: {} as NonNullable<EatRecord['eatItems']> };
    for (const entry of model.parseUpRareSelectDatasMap2Array()) {
      if (entry.Id === heroId) continue;
      if (HeroUpRareCostItem.isCostItem(entry, true)) (record.eatItems[entry.itemNo] ??= { itemNo: entry.itemNo, cost: 0 }).cost++;
      else record.eatHeroIdList.push(entry.Id);
    }
    return record;
  }

  static getRareSkillInfo(heroNo: number, rare: number): RareSkillInfo {
    const hero = HeroConfigsHelper.getHeroDataCnf(heroNo);
    const { RareSkillDesc = [0, 0], GradeMax: gradeMax = 0 } = HeroConfigsHelper.getUpRareCnf(rare, hero?.Camp ?? 0) ?? {};
    const skillConfig = Conf.HeroSkillDes[hero?.RareSkillGroup ?? 0];
    const { lv, skillLvCnf } = HeroConfigsHelper.getSkillLv(skillConfig?.SkillLv ?? [], 'RareunLock', rare);
    return { lv, skillConfig, skillLvCnf, RareSkillDesc, gradeMax };
  }
}
