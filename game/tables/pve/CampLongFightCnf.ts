import type { ById, Id, Int } from '../kinds';

/** The endless battles of the camps. */
export interface CampLongFightCnf {
  /** Seconds to choose a buff. */
  Autobuff: Int;
  /** By camp: the landscape. */
  BattleBG: ById<string>;
  /** By camp: whose pictures its layers show. */
  AvatarIcons1: Id<'HeroData'>[];
  AvatarIcons2: Id<'HeroData'>[];
  AvatarIcons3: Id<'HeroData'>[];
  AvatarIcons5: Id<'HeroData'>[];
}

export type Table = CampLongFightCnf;
