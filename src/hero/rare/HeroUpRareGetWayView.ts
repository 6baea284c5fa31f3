/*
 * Opens a window with a text above a list of ways to get heroes. The caller's flag picks one of
 * two fixed sets of ids, and ItemGetWayHelper turns that set into the rows shown.
 */
import type { Parts } from '../../engine';
import { ItemGetWayHelper } from '../../bag/ways/ItemGetWayHelper';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';

/** Where heroes come from, and where void heroes do. */
const WAYS = [11, 8, 4, 6];
const VOID_WAYS = [11, 6];

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 520, title: '英雄来源', parts: {
      labText: { is: 'Label', ...onPaper.body, midX: 0, top: 70 },
      scroll: {
        is: 'ListBox', ...across, top: 104, bottom: 34, empty: '暂时没有获取途径', parts: {
          list: { is: 'List', rowClass: 'ItemGetWayItem', column: { gap: 10 } },
        },
      },
    },
  },
} satisfies Parts;

/** Says where the player finds more heroes, and leads there. */
export class HeroUpRareGetWayView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /**
   * Without arguments the four ordinary ways go to the filter; with isVoid set, only 11 and 6 do.
   * The rows are replaced at each opening, so nothing of an earlier set stays.
   */
  override open(text = '', isVoid = false): void {
    super.open();
    this.ui.labText.runs = TextFlow(text);
    this.ui.list.rows.replaceAll(ItemGetWayHelper.filterCnfs(isVoid ? VOID_WAYS : WAYS));
  }
}
