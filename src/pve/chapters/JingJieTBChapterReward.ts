/*
 * Leads from a finished chapter to the next one. `showView` decides whether the next chapter opens
 * and asks the server for the new state; then it shows either this window with the ready chests or
 * the news of the chapter at once. The window takes its chests as it opens, and its `closed`
 * callback brings the news afterwards.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { onPicture } from '../../ui/kit/look';
import { JingJieTBCtrl } from './JingJieTBCtrl';
import { JingJieTBHelp } from './JingJieTBHelp';
import { AwardState, JingJieTBModel, type StarAward } from './JingJieTBModel';

const skin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', left: 0, right: 0, midY: 100, in: { one: { height: 270 }, two: { height: 470 }, three: { height: 620 } }, parts: {
      imgGround: { is: 'Picture', left: 0, right: 0, top: -60, bottom: 0, source: 'kit/band', touchable: false },
      scroll: { is: 'ListBox', left: 40, right: 40, top: 26, bottom: 26, parts: {
        list: { is: 'List', rowClass: 'JingJieTBChapterRewardItem', column: { gap: 6 } },
      } },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -310, in: { one: { midY: -140 }, two: { midY: -240 } } },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 60, text: '点击空白处关闭' },
} satisfies Parts<'one' | 'two' | 'three'>;

const STATES = ['one', 'two', 'three'] as const;

/** A chapter is won to its end: the chests that are ready, before the next chapter opens. */
export class JingJieTBChapterReward extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_js_jiesuan_huodejiangli_ysz_png';
  private closed: (() => void) | undefined;

  /** Opens the next chapter if this was the first win of the last section. Answers whether it did. */
  static showView(isFirst: boolean): boolean {
    const model = JingJieTBModel.ins(), ctrl = JingJieTBCtrl.ins(), { chapter, sectionInfo } = model, next = chapter + 1;
    // A repeated win, a chapter already open or a demand not met ends it here, before anything is
    // sent.
    if (!isFirst || !model.isChapterLocked(next) || !model.checkChapterLockLimit(next).canOpen) return false;
    ctrl.sendChaptersUI();
    // Chapter 0 asks for the last open chapter, to be looked at from its first section.
    ctrl.sendSectionsUI(0, true, 1);
    const showNext = () => Vopen('JingJieTBChapterNewOpen', next);
    const ready = model.getStarAwardInfos(sectionInfo).filter(({ state }) => state === AwardState.READY);
    // The chests come first only if every star is earned. With 6 sections of 3 stars, 17 of 18
    // lead straight to the news, even if a chest is ready.
    if (model.getChapterStarNum(chapter) < JingJieTBHelp.getMaxStarNum(chapter) || !ready.length) showNext();
    else Vopen('JingJieTBChapterReward', ready, showNext);
    return true;
  }

  override initUI(): void {
    super.initUI();
    this.hideBtnClose();
    this.showRewardTitle();
  }

  /**
   * Needs at least one award, all of the same chapter, because the chapter of the first stands for
   * the whole request.
   */
  override open(awards: readonly StarAward[], closed?: () => void): void {
    super.open();
    this.closed = closed;
    // One award gives "one", two give "two", and three or more share "three", where the list
    // scrolls.
    this.state = STATES[Math.min(awards.length, STATES.length) - 1]!;
    this.ui.list.rows.replaceAll(awards);
    // No reward window is wanted, as this one already shows what is in the chests.
    JingJieTBCtrl.ins().sendTakeStarRewardOneKey(awards[0]!.chapter, false);
  }

  override close(): void {
    // The callback is cleared before it runs, so closing twice can't call it twice; it runs last,
    // when this window has closed.
    const { closed } = this;
    this.closed = undefined;
    super.close();
    closed?.();
  }
}
