import type { Art, ByName, Id, Int } from '../kinds';

/** The frames around a player's picture. */
export interface HeadFrameData {
  IconId: Art<'icon/headSkin/{}.png'>;
  Name: string;
  /** Set for one that ends, in seconds. */
  TermTime?: Int;
  /** What unlocks it, and how many of that. */
  ActivationItem?: Id<'ItemData'>;
  ActivationItemNum?: Int;
  /** How it is won, and where others see it. */
  GetDes: string;
  UseDes?: string;
  AttrMap?: ByName<Int>;
  /** The skills that come with it; in words "name#what it does". */
  SkillId?: Id<'PassiveSkillData'>[];
  SkillDes?: string;
}
