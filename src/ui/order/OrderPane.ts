import type { ClientKinds, Parts, Ui } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { full, onInk, onPicture, small } from '../kit/look';
import type { OrderRow } from './OrderRow';

const DAY = 86_400;
const WITH_DAYS = 10;
const WITHOUT_DAYS = 13;
const column = { is: 'Label', ...onInk.strong, midY: 0 } as const;

/** The page of an order; `rowClass` is an `OrderRowItem`. */
export const orderSkin = <K extends keyof ClientKinds>(rowClass: K) =>
  ({
    self: { is: 'Self', ...full },
    banner: { is: 'Banner', left: 0, right: 0, top: 0, height: 204 },
    scrShow: { is: 'RunningStrip', right: 16, top: 100, width: 300, height: 88, parts: {
      listShow: { is: 'List', rowClass: 'BasePropItemBig', scale: 0.72, row: { gap: 14 } },
    } },
    grpScore: {
      is: 'Ink', left: 0, right: 0, top: 212, height: 92, parts: {
        imgOrder: { is: 'Picture', left: 14, midY: 0, width: 68, height: 68 },
        labScore: { is: 'Label', ...onInk.heading, size: 26, left: 94, top: 14 },
        labTime: { is: 'Label', ...onInk.note, left: 94, bottom: 14 },
        grpButtons: { is: 'Group', right: 14, midY: 0, row: { gap: 10 }, parts: {
          btnBuyLv: { is: 'BlueButton', ...small, width: 140, label: '购买等级', visible: false },
          btnGo: { is: 'GreenButton', ...small, width: 120, label: '前 往' },
        } },
      },
    },
    grpHead: {
      is: 'Group', left: 0, right: 0, top: 312, height: 46, parts: {
        imgLow: { is: 'Picture', left: 84, width: 122, top: 0, bottom: 0, source: 'kit/badge-blue' },
        labLow: { ...column, left: 84, width: 122, alignX: 'middle', text: '免费' },
        imgHigh: { is: 'Picture', left: 214, width: 228, top: 0, bottom: 0, source: 'kit/badge-gold' },
        labHigh: { ...column, ...onPicture.strong, left: 214, width: 228, alignX: 'middle', text: '高级战令' },
        imgMask: { is: 'Ink', left: 214, width: 228, top: 0, bottom: 0, parts: {
          imgLock: { is: 'Picture', left: 44, midY: -1, width: 28, height: 33, source: 'kit/lock' },
          labLock: { ...column, left: 82, text: '高级战令' },
        } },
        aniGrp: { is: 'Group', left: 328, top: 23, width: 0, height: 0, touchable: false },
      },
    },
    scroll: {
      is: 'ListBox', left: 0, right: 0, top: 366, bottom: 100, parts: { list: { is: 'List', rowClass, column: { gap: 8 } } },
    },
    btnBuy: { is: 'GoldButton', midX: 0, bottom: 8, width: 300, visible: false },
  }) satisfies Parts;

type OrderSkin = ReturnType<typeof orderSkin<keyof ClientKinds>>;

/** The page of an order: the player's points, the time that is left, and its levels with what they bring. */
export abstract class OrderPane extends BaseTabPane {
  /** What becomes of the lock on the high side: once that was bought it waits to be seen, and breaks. */
  private lock: '' | 'waits' | 'breaks' = '';
  private isFirst = true;
  /** Levels are sold when so many seconds are left. */
  protected sellsLevelsAt = 0;

  override get ui() {
    return super.ui as Ui<OrderSkin>;
  }

  override onAdded(): void {
    this.isFirst = true;
    this.addEUIEvent(Vmgr, 'open', () => this.breakLock());
  }

  override onRemoved(): void {
    super.onRemoved();
    this.lock = '';
    this.letTouch(true);
  }

  /** "契约积分 : 300" */
  protected showScore(words: string, score: number): void {
    this.ui.labScore.runs = TextFlow(`${words} : |C=0x55e52d&T=${score}|`);
  }

  /** Counts down to the end of the round; `done` asks for the next one. */
  protected showTime(end: number, done: () => void): void {
    const { labTime, btnBuyLv } = this.ui;
    TimeDownController.until(labTime, end, (_, ms) => {
      const left = Math.round(ms / 1000), style = left >= DAY ? WITH_DAYS : WITHOUT_DAYS;
      labTime.runs = TextFlow(`${Lang.RESETTIME} : |C=0x54c24c&T=${DateUtils.getFormatBySecond(left, style)}|`);
      btnBuyLv.visible = btnBuyLv.inLayout = left <= this.sellsLevelsAt;
    }, done);
  }

  /** What the high side brings, and what the order is. */
  protected showPreview(rewards: readonly PropItemInfo[], words: string): void {
    const { scrShow, listShow, banner } = this.ui;
    listShow.rows.replaceAll(rewards);
    EuiUtils.stopTo0(scrShow, 1);
    banner.text = CommonUtils.getIsCn() ? words : '';
  }

  /** Shows the levels; with a place the list stands there. They come in the first time. */
  protected showRows(rows: readonly OrderRow[], place?: number): void {
    const { scroll, list } = this.ui;
    scroll.halt();
    if (this.isFirst) EuiUtils.setPlayRunZoomIn(list, rows);
    list.rows.replaceAll(rows);
    if (place === undefined) return;
    scroll.visible = false;
    this.stand(rows, place);
  }

  /** Shows whether the high side is still to be bought; one that has just been bought breaks its lock. */
  protected showHigh(isOwned: boolean): void {
    const { btnBuy, scroll, imgMask } = this.ui;
    btnBuy.visible = !isOwned;
    scroll.bottom = isOwned ? 8 : 100;
    if (this.isFirst || !isOwned) {
      this.lock = '';
      imgMask.visible = !isOwned;
    } else if (imgMask.visible && !this.lock) {
      this.lock = 'waits';
      this.breakLock();
    }
  }

  @delayFrame(1)
  private stand(rows: readonly OrderRow[], place: number): void {
    const { scroll, list } = this.ui;
    EuiUtils.scrollToIndex(scroll, list, Math.max(0, place - 1));
    if (this.isFirst) EuiUtils.setPlayRunZoomIn(list, rows);
    this.isFirst = false;
    scroll.visible = true;
  }

  private breakLock() {
    if (this.lock !== 'waits' || !this.isInFront) return;
    const open = () => {
      this.lock = '';
      this.ui.imgMask.visible = false;
      this.letTouch(true);
    };
    this.lock = 'breaks';
    this.letTouch(false);
    playOnce(this.ui.aniGrp, { dbName: 'zhanlingtx', cue: (name) => name === 'change' && open(), done: open });
  }

  private get isInFront(): boolean {
    let window = this.parent;
    while (window && !(window instanceof BaseWin)) window = window.parent;
    return !!window && Vmgr.isTop(window);
  }

  private letTouch(on: boolean) {
    this.touchable = this.childrenTouchable = on;
  }
}
