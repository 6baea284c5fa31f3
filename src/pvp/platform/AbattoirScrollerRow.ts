/*
 * Draws one tier, or the cloud top, as a tall row with its figure, badge, name and number of
 * players. A tier_no without a row in the tier table is taken for the cloud top. The two heights
 * are exported because AbattoirScrollerComponent computes its scroll positions from them.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPicture, ticked } from '../../ui/kit/look';
import { CLOUD_TYPE, type Tier, tierImage, tierNameImage } from './tiers';

/** The cloud top takes a little less than a tier. */
export const FIRST = 1151;
/**
 * Each row that dataChanged draws must have one of these two heights, or the list will stop in the
 * wrong place.
 */
export const OTHER = 1197;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: OTHER },
  imgGround: { is: 'Picture', midX: 0, midY: 330, source: 'kit/podium-1' },
  figure: { is: 'HeroFigure', x: 360, y: 858, scale: 1.6 },
  imgTier: { is: 'Picture', midX: 0, midY: -330, width: 150, height: 150 },
  imgTierName: { is: 'Picture', midX: 0, midY: -230 },
  labRoles: { is: 'Label', ...onPicture.body, midX: 0, midY: -180 },
  imgTaken: { ...ticked, right: 60, midY: -330 },
} satisfies Parts;

/** A tier in the long row of all of them. */
export class AbattoirScrollerRow extends BaseItemRender<Tier, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { figure, imgTier, imgTierName, labRoles, imgTaken } = this.ui, { tier_no, role_cnt, tier_state } = this.data;
    const row = Conf.PlatformLeagueTier[tier_no];
    this.height = row ? OTHER : FIRST;
    figure.show(`${row?.model ?? Conf.PlatformLeagueBase.LastModel}`);
    imgTier.source = tierImage(row?.TierType ?? CLOUD_TYPE);
    // The cloud top has neither a name picture nor a count. Both are cleared, so that nothing
    // stays from a tier the row showed before.
    imgTierName.source = row ? tierNameImage(tier_no) : null;
    labRoles.text = row ? StringUtils.format(Lang.ABATTOIR_TIP25, role_cnt) : '';
    imgTaken.visible = !!tier_state;
  }
}
