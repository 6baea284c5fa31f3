/*
 * Invites the player to a contest that is starting, shows what can be won, and closes by itself
 * after 15 seconds. open picks the words and the prizes and hands them to invite, which opens the
 * window and starts the timer. From then on tick adds up the server time gone by until the limit
 * is reached or the window is closed.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { across, onPaper } from '../../ui/kit/look';
import { ChampionModel } from './ChampionModel';
import { prizeOf } from './ChampionNoticeView';
import { Contest } from './championRecords';
import { contestOf } from './contestOf';

/**
 * Seconds until the window closes by itself.
 */
const SHOWN = 15;
/**
 * The page of the match window that the confirm button leads to.
 */
const BRACKET = 1;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 480, parts: {
      lblDesc: { is: 'Label', ...onPaper.body, ...across, top: 100, alignX: 'middle', lineGap: 6 },
      list: { is: 'List', rowClass: 'BasePropItemWithName', midX: 0, top: 170, row: { gap: 24 } },
      lblTime: { is: 'Label', ...onPaper.note, midX: 0, bottom: 118 },
      btnCancel: { is: 'BlueButton', left: 50, bottom: 30, width: 250, label: '稍后再去' },
      btnConfirm: { is: 'GoldButton', right: 50, bottom: 30, width: 250, label: '前往观赛' },
    },
  },
} satisfies Parts;

/** A contest begins. It closes by itself, and a late tick counts as long as it took. */
export class ChampionWinOpenView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private type = 0;
  private seconds = 0;
  /**
   * Server time at the last count, from which the next tick measures.
   */
  private last = 0;

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnConfirm } = this.ui;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnConfirm, () => {
      this.go();
      this.closeSelf();
    });
  }

  override open(type = Contest.LOCAL): void {
    const { Arena_reward, Champion_reward } = Conf.ArenaData;
    // Only these two contests have a reward number of their own here. For another type, or a
    // number of zero, the prize of first place is shown instead.
    const rewNo = { [Contest.LOCAL]: Arena_reward, [Contest.CROSS]: Champion_reward }[type];
    this.type = type;
    const words = StringUtils.format(Lang.CHAMPION_OPTN_DES, contestOf(type).name());
    this.invite(words, rewNo ? PropType.getRewardList(rewNo) : prizeOf(type, 1));
    // Comes after invite, because that is what opens the window.
    this.setImgTitle('img_biaoti_tishi_ysz_png');
  }

  /** Leads to the contest. */
  protected go(): void {
    const { type } = this;
    ChampionModel.ins().uiType = type;
    contestOf(type).open(BRACKET);
  }

  /** Says what runs and what can be won, and begins to count. */
  protected invite(words: string, rewards: readonly PropItemInfo[]): void {
    super.open();
    const { lblDesc, list } = this.ui;
    lblDesc.text = words;
    list.rows.replaceAll([...rewards]);
    // The count starts afresh with each opening, and last must be set before the first tick
    // measures against it.
    this.seconds = 0;
    this.last = utilHooks.serverTime();
    this.showLeft();
    TimerMgr.ins().doTimer(SECOND, 0, this.tick, this);
  }

  override close(): void {
    super.close();
    // Without this the timer would go on calling tick after the window has closed.
    TimerMgr.ins().removeAll(this);
  }

  private tick() {
    const now = utilHooks.serverTime();
    // Adds the time that has really passed, not one per tick. If 12 seconds are counted and the
    // next tick comes after 4, the sum is 16, which is past 15, and the window closes at once.
    this.seconds += Math.round(now - this.last);
    this.last = now;
    if (this.seconds >= SHOWN) this.closeSelf();
    else this.showLeft();
  }

  private showLeft() {
    this.ui.lblTime.text = StringUtils.format(Lang.AUTO_CLOSE_WIN, SHOWN - this.seconds);
  }
}
