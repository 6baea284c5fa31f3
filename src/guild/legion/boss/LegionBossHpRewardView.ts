/*
 * Lists the rewards for the boss's lives and lets the player claim them one by one or all at once.
 * The list comes from the config, and the server's data decides whether the button for all is
 * open.
 */
import { Conf } from '../../../framework/config/Conf';
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

/** Of all lives at once. */
const ALL = 2;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '击杀奖励', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 130, parts: { list: { is: 'List', rowClass: 'LegionHpRewardRow', column: { gap: 12 } } } },
      btnAll: { is: 'GreenButton', midX: 0, bottom: 34, label: '一键领取' },
    },
  },
} satisfies Parts;

/** What each life of the great boss brings once the legion has taken it. */
export class LegionBossHpRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const ctrl = LegionBossCtrl.ins();
    // Sends the number of lives taken so far, or 0 while that isn't known yet.
    this.addTouchEvent(this.ui.btnAll, () => ctrl.sendGetBossHpReward(LegionBossModel.ins().hpRewardData?.boss_cnt ?? 0, ALL));
    this.refreshOn(this.show, LegionBossModel.ins().postBossHpRewardUi);
    // Sent after the listener above is set, so that the answer redraws the window.
    ctrl.sendBossHpRewardUi();
  }

  private show() {
    const { list, btnAll } = this.ui, lives = Conf.ArmyGroupBossCnf.HpRewards.map((_, i) => i + 1);
    const { boss_cnt = 0 } = LegionBossModel.ins().hpRewardData ?? {};
    list.rows.replaceAll(lives);
    // Lit while some life already taken is unclaimed. With 3 lives taken and rewards 1 and 2
    // claimed, life 3 lights it; life 4 doesn't count yet.
    btnAll.enabled = btnAll.red = lives.some((life) => life <= boss_cnt && !LegionBossCtrl.ins().hadGotHpReward(life));
  }
}
