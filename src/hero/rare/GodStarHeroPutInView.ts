import { feature } from '../../framework/event/features';
import { GodStarHeroRareRenderer } from './GodStarHeroRareRenderer';
import type { HeroRareSelectModel } from './HeroRareSelectModel';
import { HeroUpRarePutInView } from './HeroUpRarePutInView';

/** Fills one place with material for a star of a god. */
export class GodStarHeroPutInView extends HeroUpRarePutInView {
  override getSelectModel(): HeroRareSelectModel {
    return feature<HeroRareSelectModel>('GodStarModel')!;
  }

  override getItemRender(): typeof GodStarHeroRareRenderer {
    return GodStarHeroRareRenderer;
  }
}
