import type { dreamland } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { DreamLandModel } from './DreamLandModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 720, title: '次数奖励', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'DreamLandPreRewardsItem', column: { gap: 12, pad: { top: 4 } } },
      } },
    },
  },
} satisfies Parts;

/** What the player gets for so many battles in the dreamland. */
export class DreamLandPreRewardsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = DreamLandModel.ins();
    this.observe(model.postGetBattleReward, () => this.show(model.getEnterInfo?.rinfo));
  }

  override open(rewards: readonly dreamland.CountReward[]): void {
    super.open();
    this.show(rewards);
  }

  private show(rewards: readonly dreamland.CountReward[] = []) {
    this.ui.list.rows.replaceAll([...rewards]);
  }
}
