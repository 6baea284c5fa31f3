import type { Art, ByName, Id, Int } from '../kinds';

/** The buildings of the city, by the names of what they lead to. */
export interface AirShipCfg {
  /** As it stands on its board. */
  Name: string;
  /** 1 places it. */
  IsShow: Int;
  /** Its picture, and another one for when it is locked. */
  Img: string;
  UnOpenImg?: string;
  Width: Int;
  Height: Int;
  /** Where the middle of its threshold lies in the city, and its size. */
  PosBuild: [Int, Int];
  Scale: [number, number];
  /** The picture of its board. */
  BuildName: Art<'{}_png', string>;
  /** The function behind it. */
  FunId: Id<'ActivateData'>;
  /** The red points that its board shows: single ones, and all of a system. */
  RedNo?: Id<'RedTipsData'>[];
  SysRedNo?: Int[];
  /** 1 shows a red point after each login until the first tap. */
  LoginRed?: Int;
  /** An animation that plays on it, and where. */
  HaveMc?: Int;
  McName?: Art<'dragon/ui/{}', string>;
  PosMc?: [Int, Int];
  /** 1 shows the animation alone. */
  HideImg?: Int;
  /** 1 shows how many the player has of an item. */
  IsShowItem?: Int;
  ItemNo?: Id<'ItemData'>;
  /** 1 keeps it out of packages under review. */
  IsIOSAudit?: Int;
  /** By this name the guide finds it. */
  GuideKey?: string;
  /** The first day of the server on which it stands there. */
  OpenDay?: Int;
}

export type Table = ByName<AirShipCfg>;

export type KeyArt = 'airship_{}_2_png';
