import type { ProgressBar } from '../../engine';
import { AvatarItemView, type HeadParts } from './AvatarItemView';
import { headWithBars, MOST_RAGE } from './headSkins';
import type { HeroHead } from './HeroHead';

/** A hero or a monster with what battles have left of him. */
export interface HeadWithRage extends HeroHead {
  heroMaxHp: number;
  heroHp: number;
  heroRage: number;
}

interface BarParts extends HeadParts {
  barHp: ProgressBar;
  barRage: ProgressBar;
}

/** A head with bars for hit points and rage; who has fallen is grey. */
export class MonsterHeadWithRageItem extends AvatarItemView {
  static override skin: object = headWithBars;

  override get ui(): BarParts {
    return super.ui as BarParts;
  }

  get progressBarLife(): ProgressBar {
    return this.ui.barHp;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.setMazeProgerssBars();
  }

  /** Shows what is left. */
  setMazeProgerssBars(): void {
    const { data, ui: { barHp, barRage } } = this, { heroMaxHp, heroHp, heroRage } = (data ?? {}) as Partial<HeadWithRage>;
    barHp.visible = barRage.visible = !!heroMaxHp;
    this.setGrayHeroIcon(!!heroMaxHp && heroHp === 0);
    if (!heroMaxHp) return;
    Object.assign(barHp, { max: heroMaxHp, value: heroHp ?? heroMaxHp });
    Object.assign(barRage, { max: MOST_RAGE, value: heroRage ?? 0 });
  }
}
