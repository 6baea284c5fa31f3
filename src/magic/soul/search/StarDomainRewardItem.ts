import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropType } from '../../../records/PropType';
import { rowBack } from '../../../ui/kit/look';

/** A part of the star domain, and what can be found there. */
export interface PoolReward {
  pool: number;
  RewardNo: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 184 },
  imgBack: rowBack,
  imgStar: { is: 'Picture', left: 42, top: 28, width: 84, height: 84 },
  imgName: { is: 'Picture', left: 24, bottom: 28 },
  list: { is: 'List', rowClass: 'BasePropItem', right: 20, midY: 0, scale: 0.9, reuse: false, grid: { columns: 4, gap: 6, gapY: 0 } },
} satisfies Parts;

export class StarDomainRewardItem extends BaseItemRender<PoolReward, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { pool, RewardNo } = this.data, { imgStar, imgName, list } = this.ui;
    imgStar.source = `fz_${pool}_png`;
    imgName.source = `msz_${pool}_png`;
    list.rows.replaceAll(PropType.getRewardList(RewardNo));
  }
}
