import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import { InkTabs } from '../../../ui/kit/InkTabs';

/** The rank that heroes are lifted to, by page. */
export const goals: Readonly<Record<number, number>> = { 1: 9, 2: 12 };

/** Chooses how far a hero is lifted. */
export class HeroOneKeyRareTopBtn extends InkTabs {
  protected override enteredStage(): void {
    super.enteredStage();
    this.items = Object.values(goals).map((rare) => `直升${HeroConfigsHelper.getRareName(rare)}`).join('|');
  }

  setTab(page: number): void {
    this.selectedIndex = page - 1;
  }
}
