import { HeroDetailsTab } from './HeroDetailsTab';

/** A tab of the window of another player's hero: nothing waits there. */
export class OtherHeroDetailsTab extends HeroDetailsTab {
  protected override hearNews(): void {}

  protected override isRed(): boolean {
    return false;
  }
}
