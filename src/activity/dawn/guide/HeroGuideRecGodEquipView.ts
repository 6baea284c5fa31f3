/*
 * Looks up the recommended item numbers under the hero's HeroNo; without an entry the list is
 * empty and the base view says so.
 */
import { Conf } from '../../../framework/config/Conf';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroGuideItemsView } from './HeroGuideItemsView';

/** The holy pieces that suit a hero. */
export class HeroGuideRecGodEquipView extends HeroGuideItemsView {
  /**
   * Picks title and note at index 4, and must agree with the type that viewOf maps to this class.
   */
  protected override readonly type = 5;

  protected override items({ HeroNo }: HeroItemInfo): readonly number[] {
    return Conf.XinghunSuitRec[HeroNo]?.RecArray ?? [];
  }
}
