/*
 * Sets two places of the mine side by side with an arrow between them, each with its name and
 * hourly earnings. Names and earnings both come from OreHelper, which reads them from the tier
 * table of the running edition. The areaName function is shared with the floating result panel, so
 * both word a place alike.
 */
import { type Parts, Widget } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPicture } from '../../../ui/kit/look';
import type { FightResult } from '../../../battle/flow/FightModel';
import { OreHelper } from '../OreHelper';

/**
 * Shared by both sides so that they line up; as const keeps 'middle' a literal, which the check
 * against Parts needs.
 */
const column = { gap: 8, alignX: 'middle' } as const;

const skin = {
  self: { is: 'Self', row: { gap: 26, alignY: 'middle' } },
  gpLast: { is: 'Group', column, parts: {
    lblLastTier: { is: 'Label', ...onPicture.note },
    itemLast: { is: 'BasePropItem' },
  } },
  imgArrow: { is: 'Picture', source: 'kit/becomes' },
  gpCurr: { is: 'Group', column, parts: {
    lblCurrTier: { is: 'Label', ...onPicture.good },
    itemCurr: { is: 'BasePropItem' },
  } },
} satisfies Parts;

/** A part of the mine, in words. */
export const areaName = (tier: number, area: number): string =>
  StringUtils.format(Lang.ORE_AREA_NAME2, OreHelper.getTierName(tier), area);

/** Where the player stood in the mine and where he stands now, with what each place earns. */
export class OreTierCom extends Widget<typeof skin> {
  static override skin: object = skin;

  show({ s_tier_cnt, s_area_no, e_tier_cnt, e_area_no }: FightResult): void {
    const { lblLastTier, lblCurrTier, itemLast, itemCurr } = this.ui;
    // For tier 6 the name carries layer ((6 - 1) % 4) + 1 = 2.
    lblLastTier.text = areaName(s_tier_cnt, s_area_no);
    lblCurrTier.text = areaName(e_tier_cnt, e_area_no);
    for (const [item, tier] of [[itemLast, s_tier_cnt], [itemCurr, e_tier_cnt]] as const) {
      // Only the tier counts here, so two areas of the same tier show equal earnings.
      const earned = OreHelper.getTierPutEarn(tier);
      item.data = PropItemInfo.createVirtualdItem('orecoin', earned);
      item.setPropNum(StringUtils.format(Lang.EVER_HOUR2, earned));
    }
  }
}
