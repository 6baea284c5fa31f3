import type { hero } from '../../../../build/types/messages';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { ASSIST } from '../../../records/places';

type Shown = Partial<hero.HeroInfo> | HeroItemInfo;

/** Heroes who are not the player's own, and whose they are. */
export interface HeroOwner {
  Heros: readonly Shown[];
  Photo?: number | string;
  Name?: string;
  HeadFrame?: number | string;
  /** They are lent for a trial: nobody is named. */
  isTrial?: boolean;
  /** What can be done with them from here, as a button says it. */
  act?: { readonly label: string; readonly go: () => void };
}

/** Shows heroes who are not the player's own. */
export class OthersHeroHelper {
  static showAllHeroView(
    Heros: readonly Shown[], Photo: number | string, Name: string, index = 0, HeadFrame: number | string = 0,
  ): void {
    Vopen('OthersHeroFV', { Heros, Photo, Name, HeadFrame }, index);
  }

  /** Begins with the hero at that place of his line-up; no place stands for the assist. */
  static showAllHeroViewByPos(
    pos: number | undefined, heroes: readonly Shown[], photo: number | string, name: string, frame: number | string = 0,
  ): void {
    const index = heroes.findIndex(({ Pos }) => (Pos || ASSIST) === (pos || ASSIST));
    OthersHeroHelper.showAllHeroView(heroes, photo, name, Math.max(0, index), frame);
  }

  /** One hero, over the window that he was found in. */
  static showOneHeroView(one: Shown, Photo: number | string, Name: string, HeadFrame: number | string = 0): void {
    Vopen('OneOtherHeroView', { Heros: [one], Photo, Name, HeadFrame }, 0);
  }

  /** A hero on trial. The player's own heroes may stand in the same list. */
  static showTrialHeroView(heroes: readonly HeroItemInfo[], index: number): void {
    Vopen('TrialOthersHeroFV', { Heros: heroes, isTrial: true }, index);
  }
}
