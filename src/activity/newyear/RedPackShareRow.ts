/*
 * Draws one finder's row: who it is, what was found, and a badge for the best find. The row has no
 * taps of its own and is filled anew from its data on each change.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { showPlayer } from '../../ui/head/showPlayer';
import { onPaper, rowBack } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 12, midY: 0, scale: 0.9 },
  labName: { is: 'Label', ...onPaper.strong, left: 126, midY: 0 },
  imgBest: { is: 'Badge', right: 124, midY: 0, text: '手气最佳', colour: 'gold' },
  item: { is: 'BasePropItem', right: 16, midY: 0, scale: 0.86 },
} satisfies Parts;

/** What somebody has found in a packet. */
export class RedPackShareRow extends BaseItemRender<themeactivity.RedPackShare, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgBest, item } = this.ui, { is_best, rinfo } = this.data;
    // Gets the whole ui, since head and name are not set anywhere else in this row.
    showPlayer(this.ui, this.data);
    imgBest.visible = is_best;
    // A share shows one reward: the first of the list, even if more should come.
    item.data = RewardHelp.allRewardInfo(rinfo)[0];
  }
}
