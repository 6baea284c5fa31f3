/*
 * Shows the rounds with their prizes, the time left, and a bar that leads to the reward for
 * finishing all rounds. The fixed parts are filled once in `initUI`; the rest is read from the
 * model in `refresh`, which is tied to `springPuzzleUi` and `springSelectReward`, so a newly
 * chosen prize shows up here too. The rows send their own requests, and this window asks only for
 * the final reward.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Pose } from '../../records/Pose';
import { across, glimpse, onPaper, onPicture } from '../../ui/kit/look';
import { BoxState } from '../../ui/reward/CmnRewBox';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';

/** Who wears what the last picture brings. */
const [HERO, SKIN] = [1009, 1];
/**
 * The three rows differ only in `top`, with steps of 142 for rows 132 high, which leaves 10
 * between them.
 */
const row = { is: 'SpringPuzzleRoundRewardItem', ...across } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, title: '轮次大奖', parts: {
      grpHero: {
        is: 'Group', ...across, top: 84, height: 330, clip: 'box', touchable: false, childrenTouchable: false, parts: {
          view: glimpse('icon/skinBg/lantern_street.jpg', 600, 330),
          grpEff: { is: 'HeroPainting', midX: 150, bottom: 10, scale: 0.56 },
          labTime: { is: 'Label', ...onPicture.strong, size: 22, left: 20, top: 18 },
          labDone: { is: 'Label', ...onPicture.strong, size: 22, left: 20, top: 54 },
        },
      },
      item_0: { ...row, top: 428 }, item_1: { ...row, top: 570 }, item_2: { ...row, top: 712 },
      labFinal: { is: 'Label', ...onPaper.note, midX: 0, top: 860 },
      progress: { is: 'ChestBar', left: 60, right: 60, top: 894 },
    },
  },
} satisfies Parts;

/** What each round of the puzzle brings, and what all of them bring together. */
export class SpringPuzzleRoundRewardView extends ThemeActBaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { _model, ui } = this;
    ui.labFinal.text = Lang.SPRING_PUZZLE_FINAL;
    ui.grpEff.show(HERO, SKIN, Pose.SKIN);
    this.refreshOn(this.refresh, _model.springPuzzleUi, _model.springSelectReward);
  }

  private refresh() {
    // A round counts as done once its picture is whole, whether or not its prize was taken: TAKEN,
    // READY, CLOSED gives 2.
    const { ui, _model, _ctrl } = this, rounds = _model._bigRewards, done = rounds.filter(({ gtype }) => gtype !== BoxState.CLOSED).length;
    showTimeLeft(ui.labTime, _model.endOf(this.tabInfo.tab_no), { words: Lang.ACTIVE_LEFT_TIME4 });
    ui.labDone.runs = TextFlow(StringUtils.format(Lang.SUM_PUZZLE_FINISH, done));
    // The skin has exactly three rows. With fewer rounds the spare rows get no data; a fourth
    // round would not be shown.
    [ui.item_0, ui.item_1, ui.item_2].forEach((item, i) => rounds[i] && (item.data = rounds[i]));
    // The only chest stands at the end of the bar: with three rounds at 3, so `done` 2 leaves it
    // one round short.
    const last = { at: rounds.length, rewId: _model._final_reward_no, isTaken: _model._final_state === BoxState.TAKEN };
    ui.progress.show(done, [last], () => _ctrl.springGetFinalRewardReq());
  }
}
