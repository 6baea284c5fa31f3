/*
 * Reuses the named hero line for god stars by swapping two sources: the choice comes from
 * `GodStarModel`, and so does the answer whether its hero can go up.
 */
import { feature } from '../../framework/event/features';
import type { RareReadiness } from './HeroRareModel';
import { HeroRareRendererWithName } from './HeroRareRendererWithName';
import type { HeroRareSelectModel } from './HeroRareSelectModel';

/** The same for the stars of gods. */
export class GodStarHeroRareRenderer extends HeroRareRendererWithName {
  override getSelectModel(): HeroRareSelectModel {
    return feature<HeroRareSelectModel>('GodStarModel')!;
  }

  override getNeedHeroWhetherUpRare(): RareReadiness {
    return feature('GodStarModel')!.whetherUpStar(this.data!);
  }
}
