/*
 * Draws one prize of the pool with its remaining stock, worked out from the total and the number
 * already won.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { colours, onPaper } from '../../ui/kit/look';
import type { PoolPrize } from './LuckyBagModel';

const skin = {
  self: { is: 'Self', width: 138, height: 168 },
  icon: { is: 'BasePropItemWithName', midX: 0, top: 0 },
  labLeft: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, bottom: 0 },
} satisfies Parts;

/** A prize, and how many of it are left. */
export class LuckyBagHelpItem extends BaseItemRender<PoolPrize, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // With 5 in the pool and 2 won, 3 are left and the label reads 3/5; at 0 it turns to the bad
    // colour.
    const { icon, labLeft } = this.ui, { rinfo, maxcnt, getcnt } = this.data, left = maxcnt - getcnt;
    const [item] = RewardHelp.disposeRewardInfo(rinfo);
    // If the reward yields no item, the icon gets undefined and not a half-filled object.
    icon.data = item && Object.assign(item, { isCanClick: true });
    labLeft.text = `${left}/${maxcnt}`;
    labLeft.colour = left > 0 ? colours.paper.good : colours.paper.bad;
  }
}
