import { OthersHeroDetailSkillItem } from '../../../hero/collection/others/OthersHeroDetailSkillItem';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { DawnUnrealModel } from '../DawnUnrealModel';

/** A skill of the hero of the dream who is looked at. */
export class DUHeroSKillItem extends OthersHeroDetailSkillItem {
  protected override get hero(): HeroItemInfo | undefined {
    return DawnUnrealModel.ins().curHeroData ?? undefined;
  }
}
