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
  /** The ground of its battles. */
  Back: Art<'fight/map/map_{}/behind1.png' | 'fight/map/map_{}/1.png', string>;
}

export type Table = ById<ArmyGroupBossMap>;
