import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { ticked } from '../kit/look';

/** A reward on a way of rewards. */
export interface LockedReward {
  readonly data: PropItemInfo;
  /** It has to be bought first. */
  readonly lock?: boolean;
  readonly Got?: boolean;
}

const FAINT = 0.55;

const skin = {
  self: { is: 'Self', width: 96, height: 96 },
  item: { is: 'BasePropItem' },
  imgLock: { is: 'Picture', left: -5, top: -8, width: 30, height: 36, source: 'kit/lock', touchable: false, visible: false },
  imgGot: { ...ticked, right: -6, top: -6, visible: false },
} satisfies Parts;

/** An icon that says whether its reward is still locked, or taken already. */
export class RewardOrderBasePropItem extends BaseItemRender<LockedReward, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, imgLock, imgGot } = this.ui, { data, lock = false, Got = false } = this.data;
    item.data = data;
    item.alpha = Got ? FAINT : 1;
    imgLock.visible = lock && !Got;
    imgGot.visible = Got;
  }
}
