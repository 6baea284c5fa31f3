import { MYZLSkillSuitNum } from '../../bag/bagConstants';
import { type ActiveSuit, type Bone, starsOf, suitsOf } from './circleRules';
import { MYZLHelp } from './MYZLHelp';
import { MYZLModel } from './MYZLModel';

/** The skill that the bones of a circle wake. */
export interface SuitSkill {
  skillId: number;
  /** 0: not yet. */
  lv: number;
  /** For each level the star that its bones need. */
  stars: readonly number[];
}

/** Knows what the bones of a circle bring together. */
export class MYZLSuitAttrHelp {
  static getSuits(circle: number, bones: readonly Bone[]): ActiveSuit[] {
    return suitsOf(circle, bones);
  }

  static getSkillObj(circle: number): SuitSkill {
    const stars = starsOf(circle);
    const suit = suitsOf(circle, MYZLModel.ins().getEquipArrByCircleId(circle)).find(({ Amount }) => Amount === MYZLSkillSuitNum);
    const lv = suit ? stars.indexOf(suit.Star) + 1 : 0;
    const skillId = MYZLHelp.getSuitCnf(circle, stars[Math.max(0, lv - 1)] ?? 0)?.[MYZLSkillSuitNum]?.Skill ?? 0;
    return { skillId, lv, stars };
  }
}
