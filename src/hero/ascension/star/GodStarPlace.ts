import type { HeroRareSelectModel } from '../../rare/HeroRareSelectModel';
import { UpRareLeftRenderer } from '../../rare/UpRareLeftRenderer';
import { GodStarModel } from './GodStarModel';

/** A place for heroes that a star costs. */
export class GodStarPlace extends UpRareLeftRenderer {
  override getSelectModel(): HeroRareSelectModel {
    return GodStarModel.ins();
  }
}
