import { BaseModel } from '../../framework/event/BaseModel';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';

/** Whom the window to become stronger looks at. */
export class BecomeStrongerModel extends BaseModel {
  selHeroId = 0;

  get heroes(): readonly HeroItemInfo[] {
    return HeroModel.ins().getMaxFiveFightHero();
  }

  /** The hero's place in the line-up of the campaign; the first one where he is not in it. */
  getIndex(): number {
    return Math.max(0, this.heroes.findIndex(({ Id }) => Id === this.selHeroId));
  }
}
