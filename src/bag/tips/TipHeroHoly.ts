import { Vopen } from '../../framework/view/ViewMgr';
import { TipGear } from './TipGear';

/** Says what a holy weapon is. */
export class TipHeroHoly extends TipGear {
  protected override readonly road = ['menu_strengthen', 'HolyTempleView'] as const;

  /** The last thing that it is opened with says so. */
  protected override get isOnHero(): boolean {
    return this.params[3] === true && !!this.bagItemInfo.WearId;
  }

  protected override replace(): void {
    Vopen('HeroHolySelectView', this.bagItemInfo);
  }
}
