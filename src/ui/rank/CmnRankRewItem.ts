import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../item/ItemRendererEffect';
import { PropType } from '../../records/PropType';
import { RewardHelp } from '../../records/RewardHelp';
import type { RankReward } from './RankReward';
import { CmnRankRewItemSkin } from './rankSkins';

const ICON = 0.82;
const MEDALS = 3;
/** More of them are smaller. */
const LETTERS = 6;

/** The reward of some places. Without data it says that the player is not listed, and what for he would be. */
export class CmnRankRewItem extends BaseItemRender<RankReward | null | undefined, typeof CmnRankRewItemSkin> {
  static override skin: object = CmnRankRewItemSkin;
  private ownSkin: string | undefined;
  private usualSkin: object | string | null = null;

  /** Shows which places it is for. */
  setRank({ start = 0, end }: RankReward): void {
    const { imgTop, bmlRank } = this.ui;
    const isMedal = start >= 1 && start <= MEDALS && (!end || end === start);
    imgTop.source = isMedal ? PathUtil.top3Rank(start) : null;
    bmlRank.text = isMedal || !start ? '' : end && end !== start ? `${start}-${end}` : start;
    bmlRank.scale = Math.min(1, LETTERS / `${bmlRank.text}`.length);
    const notRanked = this.part('imgNotRank');
    if (notRanked) notRanked.visible = !start;
  }

  protected override partsReady(): void {
    const { list, noRank } = this.ui;
    this.touchable = false;
    noRank.text = Lang.NOT_LISTED;
    list.onRowMade = (_, icon) => (icon.scale = ICON);
    super.partsReady();
  }

  protected override dataChanged(): void {
    const { data } = this;
    // Another skin shows the data by itself.
    if (data && this.wear(data.skinName)) return;
    const { noRank, labHint, imgLine, imgSelf, grpRank, list } = this.ui;
    noRank.visible = labHint.visible = !data;
    grpRank.visible = !!data;
    imgLine.visible = imgSelf.visible = !data || !!data.isSelf;
    this.setRank(data ?? {});
    list.rows.replaceAll(data?.rewId ? PropType.getRewardList(data.rewId) : RewardHelp.allRewardInfo(data?.entries));
    if (data) ItemRendererEffect.pullDownAuto(this);
  }

  private wear(name: string | undefined): boolean {
    if (name === this.ownSkin) return false;
    const before = this.skin;
    if (!this.ownSkin) this.usualSkin = before;
    this.ownSkin = name;
    this.skin = name ?? this.usualSkin;
    return this.skin !== before;
  }
}
