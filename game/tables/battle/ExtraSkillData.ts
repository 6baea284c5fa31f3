import type { Art, Id, Int } from '../kinds';

/** What a battle itself gives to fighters at its start: buffs that the player has chosen on the way. */
export interface ExtraSkillData {
  Name: string;
  /** A camp, or 10 and a career: whom it is for. */
  Icon?: Int;
  BigIcon: Art<'icon/skill/mazeskill/{}.png', string>;
  /** Styled. */
  Describe: string;
  /** 1 to 3. */
  Rare: Int;
  /** Who gets it: [type, arguments…]. */
  Target: Int[];
  Buff?: Id<'BuffData'>[];
  Fx?: Id<'PassiveFxData'>[];
}
