/*
 * Lets the player pick up to a needed number of entries from a list and hands the result to a
 * callback. Open takes over the entries and the earlier choice, toggle changes the choice, and
 * showChosen brings the count and the marks into line with it. The button notes that the choice is
 * kept, and close reports it, so a window closed in another way reports false.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import type { MaterialRow } from './MaterialRow';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 760, parts: {
      labCount: { is: 'Label', ...onPaper.strong, midX: 0, top: 76 },
      scroll: {
        is: 'ListBox', left: 24, right: 24, top: 120, bottom: 128, empty: '没有合适的英雄', parts: {
          list: { is: 'List', rowClass: 'MaterialRow', grid: { columns: 5, gap: 20, gapY: 14, pad: { left: 16, top: 8, bottom: 8 } } },
        },
      },
      btnPutIn: { is: 'GoldButton', midX: 0, bottom: 30, label: '放 入' },
    },
  },
} satisfies Parts;

type Material = HeroItemInfo | BagItemInfo;

/** The player chooses several heroes or things that are used up. Single uses derive from it, and say whom it lists. */
export class MaterialPickView<T extends Material = Material> extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_fangruyingxiong_ysz_png';
  /**
   * Holds the very objects that the list shows, because toggle and mark compare by identity.
   */
  private chosen: T[] = [];
  private needed = 0;
  private isSaved = false;
  private done: ((isSaved: boolean, chosen: T[]) => void) | null = null;

  override initUI(): void {
    super.initUI();
    const { list, btnPutIn } = this.ui;
    // Marks a row when the list fills it, as showChosen reaches just the rows that exist at that
    // moment.
    list.onRowFilled = (_, row) => this.mark(row as MaterialRow);
    this.addTouchList(list, ({ item }) => this.toggle(item));
    this.addTouchEvent(btnPutIn, () => {
      // Set before closing, since close reads it. With an empty list the button leads to the ways
      // of getting heroes, and nothing counts as saved.
      this.isSaved = list.rows.length > 0;
      this.closeSelf();
      if (!this.isSaved) Vopen('HeroUpRareGetWayView');
    });
  }

  /** `done` hears once whether the player kept his choice, and what it is then. */
  override open(entries: readonly T[], chosen: readonly T[], needed: number, done: (isSaved: boolean, chosen: T[]) => void): void {
    super.open();
    // Matched by Id and then taken from entries, so an earlier choice held in other objects is
    // found again, and one that is no longer listed drops out.
    const ids = new Set(chosen.map(({ Id }) => Id));
    Object.assign(this, { chosen: entries.filter(({ Id }) => ids.has(Id)), needed, done, isSaved: false });
    this.ui.list.rows.replaceAll(entries);
    // Only heroes can be lacking here.
    this.ui.btnPutIn.label = entries.length ? '放 入' : '获取途径';
    this.showChosen();
  }

  override close(): void {
    super.close();
    const { done, isSaved, chosen } = this;
    // Cleared before the call, so a second close stays silent, and a new callback set from within
    // done is not wiped.
    this.done = null;
    done?.(isSaved, chosen);
  }

  private toggle(entry: T) {
    const isChosen = this.chosen.includes(entry);
    // The lock stops a hero from being added, but one who is already chosen can still be taken
    // out.
    if (!isChosen && entry instanceof HeroItemInfo && entry.LockType === HERO_LOCK_TYPE1) {
      return Toast.popTip(Lang.HERO_UP_RARE_LOCKED_TIPS2);
    }
    // With 3 needed and 2 chosen, a touch on a new entry makes 3; the next new one meets the toast
    // and changes nothing.
    if (isChosen) this.chosen = this.chosen.filter((one) => one !== entry);
    // Of one the player changes his mind; of several he must say which goes.
    else if (this.needed === 1) this.chosen = [entry];
    else if (this.chosen.length < this.needed) this.chosen = [...this.chosen, entry];
    else return Toast.popTip('所选材料已经足够');
    this.showChosen();
  }

  private showChosen() {
    const { labCount, list } = this.ui;
    const { length: count } = this.chosen;
    const colour = count >= this.needed ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    labCount.runs = TextFlow(StringUtils.format(Lang.HERO_UP_PUTIN_COUNT, colour, count, this.needed));
    // All rows are marked anew, not just the touched one, because with 1 needed the former choice
    // loses its frame at the same time.
    list.rows.items.forEach((_, i) => this.mark(list.rowAt(i) as MaterialRow | null));
  }

  private mark(row: MaterialRow | null) {
    if (row?.data) row.setSelected(this.chosen.includes(row.data as T));
  }
}
