/*
 * Draws one topic as a row and turns taps into requests. What is shown is derived anew in
 * dataChanged from the topic's choice, its answer, its taken flag and the configured row of its
 * id. Taps open the rating window, to look or to choose, or ask for the reward; the topic itself
 * is not altered here.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { DateUtils } from '../../../framework/util/DateUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { Vopen } from '../../../framework/view/ViewMgr';
import { PropType } from '../../../records/PropType';
import { onPaper, rowBack, small } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { PeakItemBase } from '../PeakItemBase';
import { PeakPredictionRatingView, RatingMode } from './PeakPredictionRatingView';
import { isRight, numberOf, type Topic, wantsHero } from './topics';

/**
 * Width of both picks, by which the smaller pictures are centred on them: 14 + 176 / 2 - 48 puts
 * the slot, 96 wide, at x 54.
 */
const WIDTH = 176;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 196 },
  imgBack: rowBack,
  labDesc: { is: 'Label', ...onPaper.strong, left: 18, top: 14 },
  tip: { is: 'Label', ...onPaper.note, right: 18, top: 15, underline: true, touchable: true },
  gpAdd: {
    is: 'Group', x: 14 + WIDTH / 2 - 48, top: 56, width: 96, height: 96, touchable: true, parts: {
      imgSlot: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/slot' },
      imgPlus: { is: 'PlusButton', midX: 0, midY: 0, width: 56, height: 56, touchable: false },
    },
  },
  my: { is: 'PeakPick', x: 14, top: 56, touchable: true },
  imgResult: { is: 'Picture', x: 198, top: 78, width: 52, height: 52 },
  imgBottom: { is: 'Picture', x: 258 + WIDTH / 2 - 48, top: 56, width: 96, height: 96, source: 'peak52_png' },
  answer: { is: 'PeakPick', x: 258, top: 56 },
  imgAnswer: { is: 'Badge', x: 258 + WIDTH / 2 + 20, top: 50, height: 30, text: '答案', colour: 'blue' },
  reward: { is: 'BasePropItem', right: 34, top: 50, scale: 0.72 },
  gpGet: { is: 'GoldButton', ...small, right: 14, bottom: 14, width: 126, height: 56, label: '领取' },
  imgMark: { is: 'Picture', right: 20, bottom: 18, height: 44 },
} satisfies Parts;

/** A topic: what the player has chosen, what came, and the reward for being right. */
export class PeakPredictionItem extends PeakItemBase<Topic, typeof skin> {
  static override skin: object = skin;

  /**
   * The handlers read this.data when a tap comes, not when they are added, so they act on the
   * topic that the row holds at that moment.
   */
  protected override addEvents(): void {
    const { gpAdd, my, tip, gpGet } = this.ui;
    this.addTouchEvent(gpAdd, () => this.choose());
    this.addTouchEvent(my, () => this.choose());
    this.addTouchEvent(tip, () => {
      const { id } = this.data;
      Vopen(PeakPredictionRatingView, wantsHero(id) ? RatingMode.HEROES : RatingMode.PLAYERS, id);
    });
    this.addTouchEvent(gpGet, () => this.ctrl.sendGetRatingRew(this.data.id));
  }

  protected override dataChanged(): void {
    const { labDesc, tip, gpAdd, my, answer, imgResult, imgBottom, imgAnswer, reward, gpGet, imgMark } = this.ui, { data } = this;
    // The id has to be a key of the table; topicsOf makes its ids from those keys. `right` is
    // false as well when nothing was chosen.
    const row = Conf.LeagueChampionPrediction[data.id]!, right = isRight(data), isAnswered = !!data.answer;
    labDesc.runs = TextFlow(row.Desc);
    tip.text = Lang.PLATFORM_PEAK42;
    reward.data = PropType.getRewardList(row.RewardNo)[0];
    // The slot and `my` share one place: show() hides the pick for undefined, so just one of the
    // two is there to be tapped.
    gpAdd.visible = !data.my;
    my.show(data.my);
    answer.show(data.answer, true);
    imgBottom.visible = !isAnswered;
    imgAnswer.visible = isAnswered;
    // Needs both a choice and an answer, else there is nothing to compare.
    imgResult.source = isAnswered && data.my ? (right ? 'peak41_png' : 'peak42_png') : null;
    gpGet.visible = right && !data.isTake;
    // Taken comes before wrong. A topic answered without any choice is not right either, so it
    // gets peak47_png here while imgResult stays empty.
    imgMark.source = data.isTake ? 'com1_alr_get11_png' : isAnswered && !right ? 'peak47_png' : null;
  }

  private choose() {
    const { id, my, answer } = this.data, { PredStartTime, PredEndTime } = Conf.LeagueChampionCnf, second = DateUtils.getDayLeftSec();
    // `second` counts from the start of the day. The end itself is already too late: with an end
    // at 64800 (18:00), 64799 still passes and 64800 does not. A known answer closes the topic at
    // any hour.
    if (answer || second >= PredEndTime) return Toast.popTip(Lang.PLATFORM_PEAK57);
    if (second < PredStartTime) return Toast.popTip(Lang.PLATFORM_PEAK73);
    // The earlier choice goes along as a plain number, so that the window can mark it.
    Vopen(PeakPredictionRatingView, wantsHero(id) ? RatingMode.CHOOSE_HERO : RatingMode.CHOOSE_PLAYER, id, numberOf(my));
  }
}
