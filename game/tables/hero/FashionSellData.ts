import type { Art, Id, Int } from '../kinds';

/** How a sale is announced. */
export interface FashionSellData {
  model: { HeroNo: Id<'HeroData'>; FashionNo: Int };
  /** Where his model stands, and how large it is. */
  ModelPos: [Int, Int];
  ModelScale: number;
  /** The name, styled, and where it stands. */
  Title: string;
  TitleGrpPos: [Int, Int];
  /** Where it says how long. */
  LimitTimePos: [Int, Int];
  /** Pictures; named after hero and skin where nothing is said. */
  JumpBtnRes?: Art<'{}_png', string>;
  LimitTimeBg?: Art<'{}_png', string>;
  NameBg?: Art<'{}_png', string>;
  TitileRes?: Art<'{}_png', string>;
  /** In place of the usual words, with {0} for the days. */
  CstLimitTimeTxt?: string;
  LimitTimeTxtColor?: Int;
  TitleEff?: Art<'dragon/ui/{}', string>[];
  BgEff?: Art<'dragon/ui/{}', string>[];
  EffTitlePos: [Int, Int];
  /** Where its button leads: a way, else a function. */
  WayId?: Id<'ItemWayData'>;
  ActiveId?: Id<'ActivateData'>;
}
