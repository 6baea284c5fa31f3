/*
 * Lists the ranks of one hero from his configured first to his highest, marking those he has
 * reached. Opening builds the rows, and a tap on one opens its details for the hero remembered
 * here.
 */
import type { RowTap } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroUpRareHelper } from '../HeroUpRareHelper';
import { listWindow } from '../../../ui/kit/listWindow';

/** A star rank of a hero. */
export interface RareTitle {
  rare: number;
  /** Has he come so far? */
  isReached: boolean;
  gradeMax: number;
}

const skin = listWindow('品阶一览', 940, 'RareTitleRow');

/** The star ranks of a hero; each tells what it brings. */
export class HeroRareTitlesView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private hero: HeroItemInfo | null = null;

  /**
   * The listener is added once and reads the hero at the time of the tap, so it follows a later
   * `open`.
   */
  override initUI(): void {
    super.initUI();
    this.addTouchList(this.ui.list, ({ item }: RowTap<RareTitle>) => {
      if (this.hero) Vopen('HeroRareTitleDetailWin', item.rare, this.hero.HeroNo, this.hero.Id);
    });
  }

  override open(hero: HeroItemInfo | null): void {
    super.open();
    if (!hero?.config) return this.closeSelf();
    this.hero = hero;
    const { HeroNo, Rare, config: { Rare: first, MaxRare } } = hero;
    const titles: RareTitle[] = [];
    // The helper picks the next rank, and it must be higher or the loop won't end. A hero at 9 has
    // his rows up to 9 marked as reached.
    for (let rare = first; rare <= MaxRare; rare = HeroUpRareHelper.getNextRare(rare)) {
      titles.push({ rare, isReached: rare <= Rare, gradeMax: HeroUpRareHelper.getRareSkillInfo(HeroNo, rare).gradeMax });
    }
    return void this.ui.list.rows.replaceAll(titles);
  }
}
