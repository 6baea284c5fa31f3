import { ComTabTitleItem } from './ComTabTitleItem';

/** Long words are smaller. */
export class ComTabTitleSizeItem extends ComTabTitleItem {
  protected override usualSize(title: string): number {
    return title.length > 4 ? 18 : 20;
  }
}
