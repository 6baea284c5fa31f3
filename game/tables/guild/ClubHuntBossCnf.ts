import type { Id, Int } from '../kinds';

/** The bosses on whom a guild tries itself each week. They cannot fall. */
export interface ClubHuntBossCnf {
  Monster: Id<'MonsterData'>;
  Grade: Int;
  /** It comes at five in the morning of that day: 1 is Monday. */
  Weekday: Int;
  Skills: Id<'HeroSkillDes'>[];
  /** For a battle. */
  RewardNo: Id<'RewardData'>;
}
