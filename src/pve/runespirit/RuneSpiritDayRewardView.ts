/*
 * Lists the daily rewards of one difficulty and can claim all the ready ones together. Opening
 * stores the difficulty and asks for its rewards; the reply comes back through the model to show,
 * which keeps the sorted entries and fills the list. takeAll works from those kept entries, so it
 * claims what the list showed last.
 */
import type { rune_spirit_fight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { RuneSpiritCtrl } from './RuneSpiritCtrl';
import { RuneSpiritHelper } from './RuneSpiritHelper';
import { RewardState, RuneSpiritModel } from './RuneSpiritModel';

const LOCKED = 1;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, parts: {
      labDiff: { is: 'Label', ...onPaper.heading, midX: 0, top: 84 },
      scroll: { is: 'ListBox', ...across, top: 130, bottom: 130, empty: '还没有奖励\n通过这一境的关卡，每天都能领取', parts: {
        list: { is: 'List', rowClass: 'RuneSpiritDayRewardItem', column: { gap: 12 } },
      } },
      btnAll: { is: 'GoldButton', midX: 0, bottom: 34, label: '一键领取', visible: false },
    },
  },
} satisfies Parts;

/** What the passes of a difficulty bring each day. */
export class RuneSpiritDayRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_jlyl_ysz_png';
  private diffNo = 0;
  private entries: readonly rune_spirit_fight.DayReward[] = [];

  override initUI(): void {
    super.initUI();
    const model = RuneSpiritModel.ins();
    this.addTouchEvent(this.ui.btnAll, () => this.takeAll());
    this.observe(model.postUpdateRewardUI, this.show);
    this.observe(model.postUnlockDayReward, this.show);
    // A new main record can change what is due, so the rewards are asked for again with the stored
    // difficulty.
    this.observe(model.postUpdateMainUI, this.ask);
  }

  override open(diff: number): void {
    super.open();
    this.diffNo = diff;
    this.ui.labDiff.text = RuneSpiritHelper.nameOf(diff);
    this.ask();
  }

  private ask() {
    RuneSpiritCtrl.ins().sendGetDayRewardUI(this.diffNo);
  }

  private show({ diff_no, isLock, rinfo = [] }: Partial<rune_spirit_fight.S2c_reward_ui>) {
    // The model reports replies for whichever difficulty was asked about; those for another one
    // are ignored.
    if (diff_no !== this.diffNo) return;
    const isLocked = isLock === LOCKED;
    // Higher states come first, and equal ones go by pass number. Written as state and pass, 1/3,
    // 2/5, 2/4 becomes 2/4, 2/5, 1/3. The copy is needed because sort changes the array in place.
    this.entries = [...rinfo].sort((a, b) => b.status - a.status || a.pass_no - b.pass_no);
    const { btnAll, scroll, list } = this.ui;
    btnAll.visible = !isLocked;
    // Without the button at the bottom, the list can reach further down.
    scroll.bottom = isLocked ? 36 : 130;
    list.rows.replaceAll(this.entries.map((entry) => ({ ...entry, isLocked })));
  }

  private takeAll() {
    const ready = this.entries.filter(({ status }) => status === RewardState.READY);
    // Cuts the entries to the three numbers that name a place, which is what the request takes.
    const plist = ready.map(({ diff_no, chap_no, pass_no }) => ({ diff_no, chap_no, pass_no }));
    // The flag is 1 as soon as one of the ready entries is marked as last.
    RuneSpiritCtrl.ins().sendGetDayReward(plist, ready.some(({ isLast }) => isLast) ? 1 : 0);
  }
}
