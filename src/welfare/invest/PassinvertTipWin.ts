/*
 * Tells the player that a level of the campaign he has reached pays something from the investment.
 * The caller opens it with the number of a task, whose first round supplies the text and the
 * rewards. Its button closes the window and leads to the investment page, where the reward is
 * taken; nothing is claimed here.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { PropType } from '../../records/PropType';
import { onPaper } from '../../ui/kit/look';
import { TaskInfoHelper } from '../task/TaskInfoHelper';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 580, height: 448, title: '关卡投资', parts: {
      labWords: { is: 'Label', ...onPaper.heading, midX: 0, top: 88 },
      labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 134, text: '投资奖励可以领取了' },
      list: { is: 'List', rowClass: 'BasePropItemBig', midX: 0, top: 182, row: { gap: 24 } },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 36 },
    },
  },
} satisfies Parts;

/** Back from a battle: the level that was won brings something. */
export class PassinvertTipWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.ui.btnGo.label = Lang.GOGET;
    this.addTouchEvent(this.ui.btnGo, () => {
      this.closeSelf();
      Vmgr.jump2ViewById(Func.PASS_INVEST);
    });
  }

  override open(taskNo: number): void {
    super.open();
    const round = TaskInfoHelper.getTaskRound(taskNo, 1);
    // The window is already open at this point. Without a round it keeps its fixed title, hint and
    // button, while the words and the list are not filled.
    if (!round) return;
    this.ui.labWords.text = round.Desc;
    this.ui.list.rows.replaceAll(PropType.getFirstRewardList(round.Rewards));
  }
}
