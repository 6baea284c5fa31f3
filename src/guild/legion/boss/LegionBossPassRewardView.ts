/*
 * Lets the player pick one of the reward numbers that a cleared stage offers. Opening it fills the
 * heading and the list from the first offer; a tap on a tile moves the selection, and the button
 * sends the selected number.
 */
import type { carmy_boss } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { onPaper } from '../../../ui/kit/look';
import { LegionBossCtrl } from './LegionBossCtrl';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 570, title: '通关奖励', parts: {
      labFrom: { is: 'Label', ...onPaper.strong, midX: 0, top: 88 },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 124, text: '请从三份奖励中选择一份' },
      list: { is: 'List', midX: 0, top: 168, rowClass: 'LegionChoiceTile', row: { gap: 14 } },
      btnTake: { is: 'GoldButton', midX: 0, bottom: 34, label: '领 取' },
    },
  },
} satisfies Parts;

/** A cleared stage pays: the player takes one of three rewards. */
export class LegionBossPassRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { list, btnTake } = this.ui;
    this.addTouchList(list, ({ index }) => (list.selectedIndex = index));
    this.addTouchEvent(btnTake, () => LegionBossCtrl.ins().sendGetChallengeReward(list.selectedItem as number));
  }

  /**
   * Reads only the first entry of the array, which must be there, and whose map and stage must
   * both stand in the config.
   */
  override open([first]: readonly carmy_boss.PassReward[]): void {
    super.open();
    const { labFrom, list } = this.ui, { map_no, pass_no, reward_no = [] } = first!;
    labFrom.text = `${Conf.ArmyGroupBossMap[map_no]!.Name}·${Conf.ArmyGroupBossPass[map_no]![pass_no]!.Name}`;
    list.rows.replaceAll(reward_no);
    // One reward is selected from the start, so the button has a number to send even if no tile
    // was tapped.
    list.selectedIndex = 0;
  }
}
