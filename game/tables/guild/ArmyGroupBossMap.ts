import type { Art, ById, Id, Int } from '../kinds';

/** The maps of the legion's event. */
export interface ArmyGroupBossMap {
  Name: string;
  /** The map that must be cleared first. */
  PassMapNo?: Id<'ArmyGroupBossMap'>;
  /** So many of the legion must have cleared it for its blessings. */
  PassRoleCnt: Int;
  WishSkills: Id<'ExtraSkillData'>[];
  Scene: Art<'img_legionmap_{}_jpg', string>;
}

export type Table = ById<ArmyGroupBossMap>;
