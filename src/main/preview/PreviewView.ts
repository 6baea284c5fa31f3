/*
 * Lists the functions still to come, sorted by `Sort`, with those already reached at the end.
 * `previews` builds the rows from the tables when the window is set up, and `open` may then scroll
 * to one function.
 */
import { Conf } from '../../framework/config/Conf';
import { delayFrame } from '../../framework/event/marks';
import { BaseWin } from '../../framework/view/BaseWin';
import { ActivateHelper } from '../../gate/ActivateHelper';
import type { Preview } from './PreviewItemView';
import { PreviewSkin } from './PreviewSkin';

/** What is reached already stands behind all that is not. */
const REACHED = 100_000;

/** What the player can look forward to, the nearest first. */
export class PreviewView extends BaseWin<typeof PreviewSkin> {
  static override skin = PreviewSkin;
  override background = true;
  override blurBG = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.ui.list.rows.replaceAll(previews());
    this.ui.scr.scrollY = 0;
  }

  /** Opens where that function stands. */
  override open(func?: number): void {
    super.open();
    if (func) this.scrollTo(func);
  }

  /**
   * Put off by a frame, so that the place is not asked for while `open` still runs.
   */
  @delayFrame(1)
  private scrollTo(func: number): void {
    const { scr, list } = this.ui;
    const index = list.rows.items.findIndex(({ FunId }) => FunId === func);
    // A function that is not listed gives -1, and the scroll stays as it is.
    if (index >= 0) scr.scrollY = list.placeOf(index);
  }
}

function previews(): Preview[] {
  // Left out are entries with a `ShowType` other than 0 and those without a row in `ActivateData`,
  // which the `!` below relies on.
  const announced = Object.entries(Conf.ActPreviewList).filter(([id, { ShowType }]) => !ShowType && Conf.ActivateData[Number(id)]);
  return announced.map(([id, { Sort }]) => {
    const Cond = ActivateHelper.getCond(Number(id))!;
    // A reached function with `Sort` 5 gets 100005 and falls behind an open one with 30. This
    // holds while every `Sort` in the table is below `REACHED`.
    return { FunId: Number(id), Sort: Sort + (Cond.Reach ? REACHED : 0), Cond };
  }).sort((a, b) => a.Sort - b.Sort);
}
