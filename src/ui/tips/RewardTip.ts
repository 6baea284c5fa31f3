/*
 * Puts a row of rewards on a card beside a tapped point. A subclass calls `showAt`, which fills
 * the list and sizes the card before it settles the layout and places the card by the finger.
 */
import type { Parts, Point } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { arriveNow } from '../kit/arriveNow';
import { full } from '../kit/look';

const ICON = 96;
const GAP = 12;
const AROUND = 20;
/** The others run past. */
const MOST = 4;

const skin = {
  backRect: { is: 'Plate', ...full, alpha: 0 },
  card: {
    is: 'Ink', height: ICON + 2 * AROUND, parts: {
      strip: { is: 'RunningStrip', left: AROUND, right: AROUND, top: AROUND, bottom: AROUND, parts: {
        list: { is: 'List', rowClass: 'BasePropItem', row: { gap: GAP } },
      } },
    },
  },
} satisfies Parts;

/** A small list of rewards beside the finger. */
export abstract class RewardTip extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  protected showAt(at: Point, things: readonly PropItemInfo[]): void {
    const { card, list } = this.ui;
    list.rows.replaceAll(things);
    // Each icon counts with its gap, less the one after the last: two things give 2 * 108 - 12 +
    // 40 = 244, four or more give 460.
    card.width = Math.min(things.length, MOST) * (ICON + GAP) - GAP + 2 * AROUND;
    this.settle();
    CommonUtils.judgePosView(card, at, this.width);
    arriveNow(card);
  }
}
