import type { fatetemple } from '../../../build/types/messages';
import type { FateTempleBattleCnf } from '../../../build/types/tables';
import type { Fits, Visual } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import type { BasePropItem } from '../../ui/item/BasePropItem';
import { FateTempleCtrl } from './FateTempleCtrl';

export const PassType = { OWN: 0, SERVER: 1 } as const;
export const Taken = { NOT: 0, YES: 1 } as const;

/** The first pass of a level, of the player or of the server. */
export interface FirstPass {
  type: number;
  /** The temple. */
  id: number;
  level: number;
  conf: Pick<FateTempleBattleCnf, 'RoleFirstRewardNo' | 'FirstRewardNo'>;
  /** Missing where nobody has passed it. */
  pass?: fatetemple.Pass | undefined;
}

/** What both kinds of rows look like where the reward is. */
export const rewardParts = {
  item: { is: 'BasePropItem', right: 20, midY: 0 },
  imgMask: { is: 'Plate', right: 20, midY: 0, width: 96, height: 96, corner: 12, colour: 0x120c1e, alpha: 0.5, touchable: false },
  imgTaken: { is: 'Picture', right: 24, midY: 0, width: 88, height: 34, source: 'img_public_yilingqu_ysz_png', touchable: false },
  rect: { is: 'Group', right: 12, midY: 0, width: 112, height: 112, touchable: true },
  imgRed: { is: 'RedDot', right: 12, top: 18 },
} as const;

interface RewardParts {
  item: BasePropItem;
  imgMask: Visual;
  imgTaken: Visual;
  rect: Visual;
  imgRed: Visual;
}

/** The reward for a first pass, which can be taken once. */
export abstract class FateTempReachListBaseItem<S extends Fits<S> = any> extends BaseItemRender<FirstPass, S> {
  /** The kind of pass whose reward a tap takes. */
  protected abstract readonly taking: number;

  protected override addEvents(): void {
    this.addTouchEvent(this.part<Visual>('rect')!, this.takeReward);
  }

  protected override dataChanged(): void {
    const { item, imgMask, imgTaken, rect, imgRed } = this.ui as unknown as RewardParts, { type, conf, pass } = this.data;
    const [reward] = PropType.getFirstRewardList(type === PassType.OWN ? conf.RoleFirstRewardNo : conf.FirstRewardNo);
    item.data = reward;
    imgMask.visible = imgTaken.visible = pass?.taked === Taken.YES;
    rect.visible = imgRed.visible = pass?.taked === Taken.NOT;
  }

  private takeReward() {
    const { type, id, pass } = this.data, ctrl = FateTempleCtrl.ins();
    if (type !== this.taking || pass?.taked !== Taken.NOT) return;
    if (type === PassType.OWN) ctrl.getPassViewRoleReward(id, pass.level);
    else ctrl.getPassViewReward(id, pass.level);
  }
}
