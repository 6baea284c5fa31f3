/*
 * Lists the packs of a server's first days with one countdown for all of them. Opening the window
 * and each update from ActLimitGiftsModel lead to showGifts, which picks and sorts the rows, fills
 * the list and sets the clock. Rows marked AfterBuyAll stay out until the pack in PreShowId can no
 * longer be bought. A visit is also remembered in local storage, which puts out the red point
 * beside the diamonds. The purchase itself belongs to the rows and to ConfirmBuyWin2, which this
 * window closes along with itself.
 */
import type { Label, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { full, onPicture } from '../../ui/kit/look';
import { ActLimitGiftsHelp, type GiftRow, OPENING_GIFTS } from '../gifts/packs/ActLimitGiftsHelp';
import { ActLimitGiftsModel } from '../gifts/packs/ActLimitGiftsModel';

const skin = {
  backRect: { is: 'Veil' },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 700, height: 1140, parts: {
      imgBack: { is: 'Picture', ...full, source: 'kit/paper', touchable: true },
      imgTop: { is: 'Picture', midX: 0, top: 12, width: 676, height: 232, source: 'ui2/welfare/opening_gifts.jpg' },
      imgFrame: { is: 'Picture', left: 8, right: 8, top: 8, height: 240, source: 'kit/card-frame', touchable: false },
      imgTitle: { is: 'Picture', left: 36, top: 40, source: 'img_kaifuzhuanxiang_title_png', touchable: false },
      labLimitBuy: { is: 'Label', ...onPicture.body, left: 44, top: 134 },
      grpTime: {
        is: 'Group', left: 42, top: 180, row: { gap: 8, alignY: 'middle' }, parts: {
          imgClock: { is: 'Picture', source: 'kit/clock' }, labCountDown: { is: 'Label', ...onPicture.strong },
        },
      },
      scroll: {
        is: 'ListBox', left: 20, right: 20, top: 260, bottom: 24, parts: {
          list: { is: 'List', rowClass: 'KaiFuPrivilegeViewItem', column: { gap: 12, pad: { top: 6, bottom: 6 } } },
        },
      },
      btnClose: { is: 'CloseButton', right: -4, top: -4 },
    },
  },
} satisfies Parts;

/** Packs for the first days of a server, each once. */
export class KaiFuPrivilegeView2 extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.OPENING_GIFTS;
  static override readonly keepUnderVisible = true;
  /** Remembers that the player has been here: the main screen's red point asks. */
  static readonly key = 'has_open_2303';

  readonly aType = OPENING_GIFTS;
  /** While this one can be bought, others wait. */
  readonly PreShowId = 4006;
  /**
   * The packs without AfterBuyAll. showTime takes its end from the first of them, and they fill
   * the list again when the time is up.
   */
  itemInfos: GiftRow[] = [];
  /**
   * True only for the first fill, which hands it to setListPlayRun; later refreshes pass false.
   */
  private isFirst = true;
  /**
   * Made once, at the first showTime, and used again after that, so the label has a single timer.
   */
  private countdown: TimeDownController | null = null;

  override initUI(): void {
    super.initUI();
    const { btnClose, labLimitBuy } = this.ui;
    labLimitBuy.text = Lang.ACT_LIMIT_GIFTS_LIMIT_ONE;
    this.addTouchEvent(btnClose, () => this.closeSelf());
    this.observe(ActLimitGiftsModel.ins().postUpdateInfo, () => this.showGifts());
  }

  override open(): void {
    super.open();
    this.showGifts();
    // Saved before the red point is updated, because that update looks for this key; the other way
    // round it would still find no visit.
    CommonUtils.saveLocalStorage(KaiFuPrivilegeView2.key, 1);
    Vmgr.getView('ComGroupTop')?.updateDiamondRP();
  }

  override close(): void {
    super.close();
    // The confirmation is opened from a row of this list and would otherwise stay open after it.
    Vmgr.close('ConfirmBuyWin2');
  }

  private showGifts() {
    const model = ActLimitGiftsModel.ins(), rows = ActLimitGiftsHelp.getLimitCnfsByType(this.aType);
    const usual = rows.filter(({ AfterBuyAll }) => !AfterBuyAll), late = rows.filter(({ AfterBuyAll }) => AfterBuyAll);
    // While the pack in PreShowId can be bought, shown is the same array as usual, so the sort
    // below also orders itemInfos. Otherwise the rows are spread into a new array and itemInfos
    // keeps the order of the table.
    const shown = model.canBuy(this.PreShowId) ? usual : [...late, ...usual];
    const isSold = ({ Id }: GiftRow) => Number(!model.canBuy(Id));
    // isSold gives 0 or 1, so any pack for sale comes before any that is sold, and Sort decides
    // only within each group. With 4001 sold and 4002 not, 1 - 0 is positive and 4001 goes behind,
    // whatever their Sort.
    shown.sort((a, b) => isSold(a) - isSold(b) || a.Sort - b.Sort);
    this.itemInfos = usual;
    this.fill(shown);
    this.showTime();
  }

  private fill(rows: readonly GiftRow[]) {
    EuiUtils.setListPlayRun(this.ui.list, rows, this.isFirst);
    this.isFirst = false;
  }

  private showTime() {
    const { labCountDown } = this.ui, [first] = this.itemInfos;
    const left = first ? ActLimitGiftsModel.ins().getEndTimeCdMs(first.Id) : 0;
    this.countdown ??= new TimeDownController(labCountDown);
    // Nothing is left to count: a running countdown is stopped so that it cannot write over the
    // text. Without a pack the label stays empty, since nothing has ended.
    if (left <= 0) {
      this.countdown.stop();
      labCountDown.text = first ? Lang.HAS_END : '';
      return;
    }
    // The countdown tells milliseconds and the formatter takes seconds; 1499 is shown as 1 and
    // 1500 as 2.
    const tell = (label: Label, ms: number) => (label.text = DateUtils.getFormatBySecond(Math.round(ms / 1000), Span.PADDED_UNITS));
    this.countdown.start(left, tell, () => {
      labCountDown.text = Lang.HAS_END;
      this.fill(this.itemInfos);
    });
  }
}
