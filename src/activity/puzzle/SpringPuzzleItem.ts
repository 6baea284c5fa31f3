/*
 * Draws the cover of one cell with its price and red dot, and runs the show that takes the cover
 * away. Fresh data that turns a closed cell into an open one isn't drawn at once: the cell only
 * notes that it waits. The event 'SPRING_PUZZLE_REW_UNLOCK', or a tap on the waiting cell, then
 * starts the light, and its end redraws the cell and sends 'SPRING_PUZZLE_LINE_UNLOCK', for which
 * the rewards of lines wait.
 */
import { frames, type Parts } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onInk } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import type { PuzzleCell } from '../theme/links/ThemePuzzleData';
import { ThemeActBaseItemRender } from '../theme/ThemeActBaseItemRender';
import { SpringPuzzleConfirmActView } from './SpringPuzzleConfirmActView';

/** What opens the cells. */
export const COIN = 'newpuzzlecoin';
/** "Not again today", for the question before a cell. */
const QUESTION = 17;
/** The light hides the cover from then on. */
const LIT = 100;

const skin = {
  self: { is: 'Self', width: 102, height: 102 },
  grpTouch: {
    is: 'Group', ...full, touchable: true, childrenTouchable: false, parts: {
      imgCover: { is: 'Picture', ...full, source: 'kit/ink' },
      imgMoney: { is: 'Picture', midX: 0, top: 14, width: 48, height: 48, source: PathUtil.getVirtualPath(COIN) },
      costNum: { is: 'Label', ...onInk.strong, midX: 0, bottom: 8 },
      imgRed: { is: 'RedDot', right: 2, top: 2 },
    },
  },
  grpEff: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
} satisfies Parts;

/** A cell over the picture. A coin opens it; the cover goes when the player has seen what that has brought. */
export class SpringPuzzleItem extends ThemeActBaseItemRender<PuzzleCell, typeof skin> {
  static override skin: object = skin;
  /** As it was drawn last. */
  isOpen: number | undefined;
  /** It waits for its show. */
  prePlayDB = false;
  isPlayDB = false;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.grpTouch, this.tapped);
    this._model.onEv('SPRING_PUZZLE_REW_UNLOCK', this.unlock, this);
  }

  /**
   * Forgetting `isOpen` makes the next draw a first one, so a cell that opened meanwhile is shown
   * open without a show. Clearing `isPlayDB` also disarms the delayed hiding of the cover in
   * `unlock`.
   */
  protected override leftStage(): void {
    super.leftStage();
    this.prePlayDB = this.isPlayDB = false;
    this.isOpen = undefined;
  }

  /**
   * Only a step from 0 to 1 waits: undefined to 1, as on a first draw, goes straight through and
   * hides the cover. While it waits, `isOpen` stays 0, so more data with `is_open` 1 comes to the
   * same result.
   */
  protected override dataChanged(): void {
    if (this.isPlayDB) return;
    const { grpTouch, costNum, imgRed } = this.ui, { is_open, need_pcard_cnt } = this.data;
    this.prePlayDB = this.isOpen === 0 && is_open === 1;
    if (this.prePlayDB) return;
    this.isOpen = is_open;
    grpTouch.visible = !is_open;
    costNum.text = `${need_pcard_cnt}`;
    imgRed.visible = this._model._pieces_num >= need_pcard_cnt;
  }

  /**
   * The checks go in order: a waiting cell plays its show instead of being paid for again, then
   * the coins must suffice, then the present round must have a prize. Rounds count from 1, so
   * round 2 looks at `_bigRewards[1]`.
   */
  private tapped() {
    const { _model, _ctrl, data: { grid, need_pcard_cnt: cost } } = this, held = _model._pieces_num;
    if (this.prePlayDB) return this.unlock();
    if (held < cost) {
      Toast.popTip(StringUtils.format(Lang.UN_ENOUGH_TIP, Conf.ItemVirtualData[COIN]!.ItemName));
      Vopen('ItemGetWayView', COIN);
    } else if (!_model._bigRewards[_model._curRewardTabNo - 1]?.rewardNo) Vopen('SpringPuzzleSelectRewardView');
    else {
      // `grid` was read at the tap, so a late yes still opens the cell that was tapped, whatever
      // data this row holds by then.
      const open = () => _ctrl.springPuzzleGridOpenReq(grid);
      SpringPuzzleConfirmActView.openView(cost, held, Lang.SPRING_PUZZLE_ACT_TIPS, COIN, open, QUESTION);
    }
  }

  /**
   * The event reaches each listening cell, so those that don't wait, or already play, drop out
   * here.
   */
  private unlock() {
    if (!this.prePlayDB || this.isPlayDB) return;
    const { grpTouch, grpEff } = this.ui;
    this.isPlayDB = true;
    frames.after(LIT, () => this.isPlayDB && (grpTouch.visible = false));
    playOnce(grpEff, { dbName: 'chunjiepintu_jiesuo', x: 51, y: 51, done: () => this.unlocked() });
  }

  private unlocked() {
    // Both flags and `isOpen` must be reset before the redraw: a set `isPlayDB` would end
    // `dataChanged` at once, and an `isOpen` of 0 would make the cell wait again.
    this.prePlayDB = this.isPlayDB = false;
    this.isOpen = undefined;
    this.dataChanged();
    this._model.dispatch('SPRING_PUZZLE_LINE_UNLOCK');
  }
}
