import type { Art, Id, Int } from '../kinds';

/** Somebody who is shown: his skeletons, where they stand and how large they are. */
interface Shown {
  dbName: Art<'dragon/ui/{}', string>[];
  pos: [number, number];
  scale?: [number, number];
}

/** The trial of heroes, and how its window shows them. */
export interface HeroTrialCnf {
  /** The fight types in which heroes on trial may fight. */
  PlayTypes: Int[];
  /** Those whom the trial is about. */
  HeroNos: Art<'ui2/heroTryInfo/htrial_bname{}.png' | 'ui2/heroTryInfo/img_heroTryBanner_{}.png' | 'ui2/heroTryInfo/img_heroTryTitle_{}.png' | 'ui2/uiPanel/uiPanel_btn_herotrial{}.png', Id<'HeroData'>>[];
  /** The numbers of the sets that the window shows in turn. */
  DBEffectHeroArr: Int[];
  DBEffectHero1: Shown[];
  DBEffectHero2?: Shown[];
  /** What lies behind a set where the trial is about one hero. */
  ShowBgImg1?: Art<'{}', string>;
  ShowBgImg2?: Art<'{}', string>;
  /** 1: the title stands on the left. */
  TitleLeft?: Int;
  /** The seconds after which the next set comes. */
  ChangeTickSec: Int;
  HelpID: Id<'RuleData'>;
}

export type Table = HeroTrialCnf;
