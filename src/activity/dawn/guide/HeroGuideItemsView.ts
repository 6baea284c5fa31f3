/*
 * Turns the item numbers that a subclass names for a hero into items that the recommendation view
 * can list.
 */
import { PropItemInfo } from '../../../records/PropItemInfo';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroGuideRecView, recSkin } from './HeroGuideRecView';

/** Items that are recommended. */
export abstract class HeroGuideItemsView extends HeroGuideRecView<PropItemInfo> {
  static override skin: object = recSkin('BasePropItemWithName', 62);

  protected abstract items(hero: HeroItemInfo): readonly number[];

  protected override things(hero: HeroItemInfo): readonly PropItemInfo[] {
    // A number for which no item can be made is dropped, so the list may be shorter than the
    // numbers given.
    return this.items(hero).flatMap((no) => PropItemInfo.createCfgItem(no, 0) ?? []);
  }
}
