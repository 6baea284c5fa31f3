/*
 * Draws the reward of one line as closed, ready or taken, and delays the ready look until the cell
 * that filled the line has had its show. The step from closed to ready sets `prePlayDB`;
 * 'SPRING_PUZZLE_LINE_UNLOCK' from a cell then makes the item send 'SPRING_PUZZLE_LINE_EFF', on
 * which the page runs light over the line. After that the item itself lights up, shines and can be
 * taken.
 */
import { frames, type Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { PropType } from '../../records/PropType';
import { full, ticked } from '../../ui/kit/look';
import { BoxState } from '../../ui/reward/CmnRewBox';
import type { PuzzleLine } from '../theme/links/ThemePuzzleData';
import { ThemeActBaseItemRender } from '../theme/ThemeActBaseItemRender';

/** The light has run over the line by then. */
const SWEPT = 170;
/** So long after that it shines. */
const LIT = 100;
/**
 * Half of the item's 88, so both effects sit in its centre.
 */
const MIDDLE = 44;

const skin = {
  self: { is: 'Self', width: 88, height: 88 },
  icon: { is: 'BasePropItem', midX: 0, midY: 0, scale: 0.9 },
  grp_get: { ...ticked, right: -4, top: -4, visible: false },
  grpEff: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
  imgRed: { is: 'RedDot', visible: false },
} satisfies Parts;

/** What a full line brings. */
export class SpringPuzzleRewardItem extends ThemeActBaseItemRender<PuzzleLine, typeof skin> {
  static override skin: object = skin;
  /** As it was drawn last. */
  giftType: number | undefined;
  /** It waits for its show. */
  prePlayDB = false;
  private isPlaying = false;
  private shine: BaseUIEntity | null = null;

  protected override addEvents(): void {
    this._model.onEv('SPRING_PUZZLE_LINE_UNLOCK', this.unlock, this);
  }

  /**
   * With `giftType` forgotten, a line that is ready on return is drawn ready at once. The looping
   * shine has to be released here, and `isPlaying` turned off so that the delayed steps do
   * nothing.
   */
  protected override leftStage(): void {
    super.leftStage();
    this.prePlayDB = this.isPlaying = false;
    this.giftType = undefined;
    this.showReady(false);
  }

  /**
   * While the item waits, new data is not drawn; `unlocked` calls this again and picks up whatever
   * `data` holds then.
   */
  protected override dataChanged(): void {
    if (this.prePlayDB) return;
    const { icon, grp_get } = this.ui, { rewardNo, gtype, lineNo } = this.data, [item] = PropType.getFirstRewardList(rewardNo);
    this.prePlayDB = this.giftType === BoxState.CLOSED && gtype === BoxState.READY;
    // Stored even when the item begins to wait. After the show the comparison is READY with READY,
    // so it doesn't wait a second time.
    this.giftType = gtype;
    const isReady = gtype === BoxState.READY && !this.prePlayDB;
    icon.data = item && Object.assign(item, { isCanClick: gtype === BoxState.CLOSED });
    // A waiting item gets null here, so the reward can't be asked for before its show is over.
    icon.setClickEvent(isReady ? () => this._ctrl.springGetLineRewardReq(lineNo) : null);
    icon.greyed = grp_get.visible = gtype === BoxState.TAKEN;
    this.showReady(isReady);
  }

  private showReady(on: boolean) {
    this.ui.imgRed.visible = on;
    // `??=` keeps a shine that already runs, so repeated redraws don't pile up loops that nobody
    // releases.
    if (on) this.shine ??= createDB({ dbName: 'chunjiepintu_lingqu', loopTime: 0 }, MIDDLE, MIDDLE, this.ui.grpEff);
    else {
      this.shine?.release();
      this.shine = null;
    }
  }

  private unlock() {
    if (!this.prePlayDB || this.isPlaying) return;
    this.isPlaying = true;
    this._model.dispatch('SPRING_PUZZLE_LINE_EFF', this.data);
    // Counted from the start of the sweep, the light begins at 170 and the shine at 170 + 100 =
    // 270. Each step checks `isPlaying` again, since the item may have left the stage in between.
    frames.after(SWEPT, () => this.isPlaying && this.light());
  }

  private light() {
    frames.after(LIT, () => this.isPlaying && this.showReady(true));
    playOnce(this.ui.grpEff, { dbName: 'chunjiepintu_jiesuo', x: MIDDLE, y: MIDDLE, done: () => this.unlocked() });
  }

  private unlocked() {
    this.prePlayDB = this.isPlaying = false;
    this.dataChanged();
  }
}
