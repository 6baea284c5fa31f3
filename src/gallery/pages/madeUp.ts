import { pretend } from '../../framework/event/features';
import type { BadgeRecord } from '../../hero/badge/BadgeInfo';
import { BadgeModel } from '../../hero/badge/BadgeModel';
import { HeroModel } from '../../hero/HeroModel';
import { DestinyHelper } from '../../magic/destiny/DestinyHelper';

const SKILLS = [18000101, 18000201, 18000301];

export const madeUpBadge: BadgeRecord = { badge_no: 1, grade: 7, star: 2, attr_info: { Ack: 126, MaxHp: 420, AckRate: 170 }, appreisal: 540 };

/** Features that are still to come, as far as tips ask them: so every tip is seen whole. */
export function makeUp(): void {
  BadgeModel.ins().setData({ badge_info: [madeUpBadge] });
  pretend('BadgeModel', BadgeModel.ins());
  pretend('DestinyHelper', DestinyHelper);
  // Whatever is asked, the answer is the same skill.
  pretend('MYZLSuitAttrHelp', { getSkillObj: () => ({ skillId: SKILLS[0], lv: 2, stars: [1, 2, 3] }) });
  // Grades count from 1, so grade 2 finds 18000201; above 3 there is no skill.
  pretend('MYZLHelp', { getSuitCnf: (_: number, grade: number) => ({ 4: { Skill: SKILLS[grade - 1] } }) });
  // This writes into the one shared HeroModel and then registers that same object.
  pretend('HeroModel', Object.assign(HeroModel.ins(), { currentHeroId: 1, heroInfo: { 1: { Id: 1, HeroNo: 1001 } } }));
}
