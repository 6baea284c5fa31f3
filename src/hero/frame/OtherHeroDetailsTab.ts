import { HeroDetailsTab } from './HeroDetailsTab';
import { HeroPage } from './heroPages';

/** Other pictures, by page: what he wears, and his canon. */
const pictures: Readonly<Record<number, number>> = { [HeroPage.state]: 13, [HeroPage.rare]: 12 };

/** A tab of the window of another player's hero: nothing waits there. */
export class OtherHeroDetailsTab extends HeroDetailsTab {
  protected override hearNews(): void {}

  protected override get picture(): number {
    return pictures[this.data] ?? this.data;
  }

  protected override isRed(): boolean {
    return false;
  }
}
