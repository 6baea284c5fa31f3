import type { Art, Id, Int } from '../kinds';

/** The titles that players wear. */
export interface NameTitleListCnf {
  Name: string;
  /** The animation of one that moves. */
  DBName?: Art<'dragon/ui/{}', string>;
  /** How large it is drawn, in percent. */
  ImgScale?: Int;
  /** Its place among those of its kind. */
  Sort: Int;
  /** How it is earned, and the function or the way that leads there. */
  GainDesc: string;
  JumpTo?: Int;
  GetWayId?: Id<'ItemWayData'>;
  AttrNo?: Id<'NameTitleAttrCnf'>;
  /** What unlocks it, and how many of that. */
  ActivationItem?: Id<'ItemData'>;
  ActivationItemNum?: Int;
  /** 1 lists it only for who has it, or could. */
  IsAcShow?: Int;
  /** 1 lists it only while events are shown. */
  IsHideCtrl?: Int;
}

export type KeyArt = 'icon/nameTitle/{}.png';
