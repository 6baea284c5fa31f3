import { ActivateUtils } from '../framework/view/ActivateUtils';
import { Func } from '../gate/Func';
import type { HeroItemInfo } from '../records/HeroItemInfo';
import { BookPage } from './frame/heroPages';

/** The heroes that windows walk through together, and the one that they are at. */
export class HeroIllustrationStoryHelper {
  static tempAllHeros: readonly HeroItemInfo[] = [];
  static tempSelectedIdx = 0;

  /** May the player see the page behind a tab? He is told why not. */
  static checkStoryOpenByTabIdx(tab: number, pages: readonly number[]): boolean {
    return pages[tab] !== BookPage.story || ActivateUtils.checkIsOpen(Func.HERO_STORY, true);
  }
}
