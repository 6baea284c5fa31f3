/*
 * Shows the chosen hero with his name below, or without one the shape of rank 1, a beating plus
 * and no name.
 */
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { UpRareLeftRendererBase } from './UpRareLeftRendererBase';

/** The place of the hero who is to rise. */
export class UpRareTargetRenderer extends UpRareLeftRendererBase<HeroItemInfo | null> {
  refreshItem(): void {
    if (this.data) this.showHero(this.data);
    else this.showShape(1);
    this.showAdd(!this.data);
    this.ui.labCount.text = this.data?.config?.Name ?? '';
  }

  protected override dataChanged(): void {
    this.refreshItem();
  }
}
