/*
 * Each row names a source of rewards and lists beside it what that source brought. The list lies
 * in a scroller that moves sideways only, so many rewards do not make the row higher.
 */
import type { dungeon } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { onPaper, rowBack } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 132 },
  imgBack: rowBack,
  labSource: { is: 'Label', ...onPaper.heading, left: 26, midY: 0 },
  scroll: {
    is: 'Scroller', left: 120, right: 16, midY: 0, height: 100, scrollsY: false, parts: {
      list: { is: 'List', rowClass: 'BasePropItem', row: { gap: 12 } },
    },
  },
} satisfies Parts;

/** What came from floors, guards, chests or games. */
export class DungeonFloorReward2Item extends BaseItemRender<dungeon.Gain, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { source, rinfo } = this.data;
    // Sources count from 1 and the texts from 0, so source 1 takes the first text. A source
    // without a text leaves the label empty but still shows its rewards.
    this.ui.labSource.text = Lang.DUNGEON_FLOOR_SWEEP_REWARD[source - 1] ?? '';
    this.ui.list.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
  }
}
