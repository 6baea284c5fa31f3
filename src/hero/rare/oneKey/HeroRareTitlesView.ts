import type { Parts, RowTap } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { across } from '../../../ui/kit/look';
import { HeroUpRareHelper } from '../HeroUpRareHelper';

/** A star rank of a hero. */
export interface RareTitle {
  rare: number;
  /** Has he come so far? */
  isReached: boolean;
  gradeMax: number;
}

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 940, title: '品阶一览', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 34, parts: { list: { is: 'List', rowClass: 'RareTitleRow', column: { gap: 10 } } } },
    },
  },
} satisfies Parts;

/** The star ranks of a hero; each tells what it brings. */
export class HeroRareTitlesView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private hero: HeroItemInfo | null = null;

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
    for (let rare = first; rare <= MaxRare; rare = HeroUpRareHelper.getNextRare(rare)) {
      titles.push({ rare, isReached: rare <= Rare, gradeMax: HeroUpRareHelper.getRareSkillInfo(HeroNo, rare).gradeMax });
    }
    return void this.ui.list.rows.replaceAll(titles);
  }
}
