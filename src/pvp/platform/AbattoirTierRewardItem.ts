/*
 * Lays out one row of the reward list: the tier's picture and name, its reward icons in a sideways
 * scroller, and a tick once it is taken. AbattoirTierRewardTabView works out each TierReward; the
 * row looks up name and type by tier number and expands rewId into icons.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { onPaper, rowBack, ticked } from '../../ui/kit/look';
import { tierImage } from './tiers';

const ICON = 0.82;

/** What a tier brings. */
export interface TierReward {
  readonly tier: number;
  readonly rewId: number;
  readonly isTaken: boolean;
  readonly isOwn: boolean;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  imgTier: { is: 'Picture', left: 12, top: 8, width: 80, height: 80 },
  labTier: { is: 'Label', ...onPaper.strong, size: 22, left: 6, width: 92, alignX: 'middle', bottom: 10 },
  scroll: {
    is: 'Scroller', left: 112, right: 60, midY: 0, height: 88, scrollsY: false, parts: {
      list: { is: 'List', rowClass: 'BasePropItem', row: { gap: 12, pad: { top: 3 } } },
    },
  },
  imgTaken: { ...ticked, right: 14, midY: 0 },
} satisfies Parts;

/** The reward of a tier. The player's own tier is golden. */
export class AbattoirTierRewardItem extends BaseItemRender<TierReward, typeof skin> {
  static override skin: object = skin;

  protected override partsReady(): void {
    // The scale is set as each icon is made, so dataChanged can swap the rows without touching it.
    this.ui.list.onRowMade = (_, icon) => (icon.scale = ICON);
    super.partsReady();
  }

  protected override dataChanged(): void {
    const { imgBack, imgTier, labTier, list, imgTaken } = this.ui, { tier, rewId, isTaken, isOwn } = this.data;
    // A tier number that the table lacks still gives a full row: the vacant name and the picture
    // of type 1.
    const { TierName = Lang.RANK_VACANT, TierType = 1 } = Conf.PlatformLeagueTier[tier] ?? {};
    imgBack.source = isOwn ? 'kit/row-own' : 'kit/row';
    imgTier.source = tierImage(TierType);
    labTier.text = TierName;
    list.rows.replaceAll(PropType.getRewardList(rewId));
    imgTaken.visible = isTaken;
  }
}
