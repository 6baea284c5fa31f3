import { Conf } from '../../../framework/config/Conf';

/** What players read of a skill that a boss has. */
export interface BossSkill {
  no: number;
  icon: number;
  name: string;
  desc: string;
}

/** The skills of a boss by their numbers; those that nobody has described are left out. */
export const bossSkills = (nos: readonly number[]): BossSkill[] =>
  nos.flatMap((no) => {
    const { SkillIcon: icon = 0, SkillName: name = '', SkillLv: [first] = [] } = Conf.HeroSkillDes[no] ?? {};
    return first ? [{ no, icon, name, desc: first.SkillDepict }] : [];
  });
