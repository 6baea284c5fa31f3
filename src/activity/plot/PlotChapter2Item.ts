/*
 * Draws a chapter card with its hero and a shining effect, in an open or a locked form.
 * `refreshUI` asks the base class for the lock state, then sets positions, tap area, effect and
 * hero from it. Effect and hero are kept between refreshes and changed only as needed; the hero is
 * dropped when the card leaves the stage.
 */
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { CARD, PlotChapter2ItemSkin } from './PlotChapterItemSkin';
import { PlotChapterItem } from './PlotChapterItem';
import { PlotHelp } from './PlotHelp';
import { PlotPass2Item } from './PlotPass2Item';
import { PlotPass3Item } from './PlotPass3Item';
import { PlotPass4Item } from './PlotPass4Item';
import { PlotPass5Item } from './PlotPass5Item';
import type { PlotPassItem } from './PlotPassItem';

const passes: Readonly<Record<number, typeof PlotPassItem>> = { 3: PlotPass3Item, 4: PlotPass4Item, 5: PlotPass5Item };
/** Where the line, the name and the area for taps lie: of an open card, and of a closed one. */
const OPEN = { tips: 321, name: 255, area: CARD } as const;
const CLOSED = { tips: 166, name: 334, area: { width: 250, height: 200 } } as const;
/** The hero of a chapter that is done. */
const SMALL = 0.5;

/** A chapter on which its hero stands. */
export class PlotChapter2Item extends PlotChapterItem<typeof PlotChapter2ItemSkin> {
  static override skin: object = PlotChapter2ItemSkin;
  private hero: BaseUIEntity | null = null;
  /**
   * The lock state of the last refresh, kept because `getTargetGrpTipsY` has no access to it
   * otherwise.
   */
  private isLock = false;

  /** `style` says how its passes are drawn. */
  constructor(themeType: number, subType: number, isTop = false, private readonly style = 2) {
    super(themeType, subType, isTop);
  }

  override getPlotPassItemCls(): typeof PlotPassItem {
    // A style without an entry, such as the default 2, falls back to `PlotPass2Item`.
    return passes[this.style] ?? PlotPass2Item;
  }

  override getNameSource(): string {
    // plot2_chapter_name{1..5}_png
    return `plot2_chapter_name${this.data.chapter_id}_png`;
  }

  override getTargetGrpTipsY(): number {
    return this.isLock ? CLOSED.tips : OPEN.tips;
  }

  override showChapterDB(isOpen: boolean): void {
    // dragon/ui/nz_{sklh,lhhb}
    const [before] = this.effects, shine = { dbName: isOpen ? 'nz_sklh' : 'nz_lhhb' };
    // Compares only the first effect, so the shine has to stay first in `effects` and the
    // particles second. If it already fits, it plays on without a restart.
    if (before?.dbName === shine.dbName) return;
    this.dropEffects();
    const { grpEff } = this.ui;
    this.effects = isOpen ? [createDB(shine, 155, 395, grpEff), createDB('nz_sklh_lizi', 155, 395, grpEff)] : [createDB(shine, 162, 362, grpEff)];
  }

  protected override showPictures(): void {}

  override refreshUI(): void {
    // A chapter counts as done when the main info names no new pass, and also when there is no
    // info at all.
    const { data, themeType } = this, { isLock } = this.refreshTipsUI(), isAllDone = !PlotHelp.getPlotMainInfo(themeType)?.new_pass_no;
    const { imgLock, imgName, grpItem } = this.ui, { name, area } = isLock ? CLOSED : OPEN;
    // Set before `fitTips`, so that the place of the tips is worked out for the present state and
    // not the one before.
    this.isLock = isLock;
    imgLock.visible = isLock;
    imgName.top = name;
    Object.assign(grpItem, area);
    this.showChapterDB(!isLock);
    // The size is a percentage: 80 gives 0.8, and 0 or nothing gives 1. A finished story ignores
    // it and uses `SMALL`.
    this.showHero(isLock ? 0 : data.show_hero, isAllDone ? SMALL : (data.show_hero_size || 100) / 100);
    this.fitTips();
  }

  private showHero(no = 0, size = 1) {
    const dbName = Conf.HeroData[no]?.Qmod, { grpRole } = this.ui;
    if (!dbName) {
      this.hero?.removeSelf();
      this.hero = null;
      return;
    }
    // The entity is made once and reused; `refresh` gives it the model wanted now, which may
    // differ from the one it was made with.
    this.hero ??= createDB(dbName, 0, 0, grpRole);
    this.hero.refresh(dbName).scale = size;
  }

  protected override leftStage(): void {
    super.leftStage();
    this.hero?.removeSelf();
    // Cleared so that the next `showHero` makes a new entity instead of refreshing the removed
    // one.
    this.hero = null;
  }
}
