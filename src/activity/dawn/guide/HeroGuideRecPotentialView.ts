/*
 * Reads the item numbers to recommend from PotentialRec by HeroNo; a hero without an entry gets an
 * empty list.
 */
import { Conf } from '../../../framework/config/Conf';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroGuideItemsView } from './HeroGuideItemsView';

/** What a hero should learn. */
export class HeroGuideRecPotentialView extends HeroGuideItemsView {
  /**
   * Picks title and note at index 1, and must match the type in viewOf.
   */
  protected override readonly type = 2;

  protected override items({ HeroNo }: HeroItemInfo): readonly number[] {
    return Conf.PotentialRec[HeroNo]?.RecArray ?? [];
  }
}
