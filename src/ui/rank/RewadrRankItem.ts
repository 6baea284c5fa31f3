import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { ItemRendererEffect } from '../item/ItemRendererEffect';
import { CmnRankRewItemSkin } from './rankSkins';

/** What some places of a ranking bring: the first of them, and all of them in words. */
export interface RankBand {
  rank: number;
  rankDesc: number | string;
  RewardNo: number;
}

const ICON = 0.82;
const MEDALS = 3;
/** More of them are smaller. */
const LETTERS = 6;

/** The reward of some places, whose words the table's own rules make. */
export class RewadrRankItem extends BaseItemRender<RankBand, typeof CmnRankRewItemSkin> {
  static override skin: object = CmnRankRewItemSkin;

  protected override partsReady(): void {
    this.ui.list.onRowMade = (_, icon) => (icon.scale = ICON);
    super.partsReady();
  }

  protected override dataChanged(): void {
    const { imgTop, bmlRank, list } = this.ui, { rank, rankDesc, RewardNo } = this.data, words = `${rankDesc}`;
    const isMedal = rank <= MEDALS && words === `${rank}`;
    imgTop.source = isMedal ? PathUtil.top3Rank(rank) : null;
    bmlRank.text = isMedal ? '' : words;
    bmlRank.scale = Math.min(1, LETTERS / words.length);
    list.rows.replaceAll(PropType.getRewardList(RewardNo));
    ItemRendererEffect.pullDownAuto(this);
  }
}
