import type { ClientKinds, Parts, Ui } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { Direction, EuiUtils } from '../../framework/util/EuiUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { DAY } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { full, onInk, onPicture, small } from '../kit/look';
import type { OrderRow } from './OrderRow';

const BUTTON = 92;
/** What the order is about stands in one line above its rewards. */
const line = { top: 80, width: 420, size: 22 } as const;

const low = { left: 84, width: 122 } as const;
const high = { left: 214, width: 228 } as const;
const title = { is: 'Label', ...onPicture.strong, midY: -1, alignX: 'middle' } as const;

/** What the page of an order shows; the rows of its list are `OrderRowItem`s. */
export const orderSkin = <K extends keyof ClientKinds>(rowClass: K) =>
  ({
    self: { is: 'Self', ...full },
    banner: { is: 'Banner', left: 0, right: 0, top: 0, height: 196 },
    scrShow: {
      is: 'RunningStrip', left: 26, top: 114, width: 560, height: 124, scale: 0.6, isCentred: false,
      parts: { listShow: { is: 'List', rowClass: 'BasePropItemBig', row: { gap: 14 } } },
    },
    score: {
      is: 'Ink', left: 0, right: 0, top: 204, height: 88, parts: {
        imgOrder: { is: 'Picture', left: 14, midY: 0, width: 66, height: 66 },
        labScore: { is: 'Label', ...onInk.heading, size: 26, left: 92, top: 12 },
        labTime: { is: 'Label', ...onInk.note, left: 92, bottom: 12 },
        grpButtons: {
          is: 'Group', right: 14, midY: 0, row: { gap: 10 }, parts: {
            btnBuyLv: { is: 'BlueButton', ...small, width: 144, label: '购买等级', visible: false, inLayout: false },
            btnGo: { is: 'GreenButton', ...small, width: 120, label: '前 往' },
          },
        },
      },
    },
    head: {
      is: 'Group', left: 0, right: 0, top: 300, height: 42, parts: {
        imgLow: { is: 'Picture', ...low, top: 0, bottom: 0, source: 'kit/badge-blue' },
        labLow: { ...title, ...low, text: '免费' },
        imgHigh: { is: 'Picture', ...high, top: 0, bottom: 0, source: 'kit/badge-gold' },
        labHigh: { ...title, ...high, text: '高级战令' },
        imgMask: {
          is: 'Ink', ...high, top: 0, bottom: 0, parts: {
            imgLock: { is: 'Picture', left: 42, midY: -1, width: 26, height: 31, source: 'kit/lock' },
            labLock: { is: 'Label', ...onInk.strong, left: 78, midY: -1, text: '高级战令' },
          },
        },
        aniGrp: { is: 'Group', left: 328, top: 21, width: 0, height: 0, touchable: false },
      },
    },
    scroll: {
      is: 'ListBox', left: 0, right: 0, top: 350, bottom: 0, parts: { list: { is: 'List', rowClass, column: { gap: 8 } } },
    },
    btnBuy: { is: 'GoldButton', midX: 0, bottom: 0, width: 300, visible: false },
  }) satisfies Parts;

/** The page of an order: the player's points, the time that is left, and its levels with what they bring. */
export abstract class OrderPane extends BaseTabPane {
  /** Levels are sold when so many seconds are left. */
  protected sellsLevelsAt = 0;
  /** Does the lock of the high side break when that is bought? */
  protected readonly hasLock: boolean = true;
  /** Bought, it breaks as soon as the player sees it. */
  private lock: '' | 'waits' | 'breaks' = '';
  private isFirst = true;

  override get ui() {
    return super.ui as Ui<ReturnType<typeof orderSkin<keyof ClientKinds>>>;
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
    const sell = (left: number) => (btnBuyLv.visible = btnBuyLv.inLayout = left <= this.sellsLevelsAt);
    sell(end - utilHooks.serverTime());
    TimeDownController.until(labTime, end, (_, ms) => {
      const left = Math.round(ms / 1000);
      labTime.runs = TextFlow(this.timeText(left));
      sell(left);
    }, done);
  }

  protected timeText(left: number): string {
    return `${Lang.RESETTIME} : |C=0x54c24c&T=${DateUtils.getFormatBySecond(left, left >= DAY ? Span.ROUGH : Span.SHORT_CLOCK)}|`;
  }

  /** What the high side brings, and what the order is about. */
  protected showPreview(reward: number, words: string): void {
    const { scrShow, listShow, banner } = this.ui;
    listShow.rows.replaceAll(PropType.getFirstRewardList(reward));
    EuiUtils.stopTo0(scrShow, Direction.HORIZONTAL);
    Object.assign(banner.ui.labNote, line);
    banner.text = CommonUtils.getIsCn() ? words : '';
  }

  /** Shows the levels. The first time they come in; where the page stands anew, the list begins with what matters. */
  protected showRows(rows: readonly OrderRow[], standsAnew = true): void {
    const { scroll, list } = this.ui;
    scroll.halt();
    if (this.isFirst) EuiUtils.setPlayRunZoomIn(list, rows);
    list.rows.replaceAll(rows);
    if (!standsAnew) return;
    scroll.visible = false;
    this.standAt(rows[0]?.toIndex ?? 0);
  }

  /** Is the high side still to be bought? Before the rows, which belong to it. */
  protected showHigh(isOwned: boolean): void {
    const { btnBuy, imgMask } = this.ui;
    btnBuy.visible = !isOwned;
    this.fitList(isOwned ? 0 : BUTTON);
    if (this.isFirst || !isOwned || !this.hasLock) {
      this.lock = '';
      imgMask.visible = !isOwned;
    } else if (imgMask.visible && !this.lock) {
      this.lock = 'waits';
      this.breakLock();
    }
  }

  /** The list ends above what stands at the foot. */
  protected fitList(foot: number): void {
    this.ui.scroll.bottom = foot;
  }

  /** The rows have their places only now. */
  @delayFrame(1)
  private standAt(place: number): void {
    const { scroll, list } = this.ui;
    EuiUtils.scrollToIndex(scroll, list, place);
    if (this.isFirst) EuiUtils.setPlayRunZoomIn(list, list.rows.items);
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
