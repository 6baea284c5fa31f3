/*
 * Draws one money's icon and its yield per minute, worked out from the current campaign level's
 * config.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { MINUTE } from '../../framework/util/seconds';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';
import { CampaignHelper, type CampaignLevel } from '../campaign/CampaignHelper';

const skin = {
  self: { is: 'Self', row: { gap: 6, alignY: 'middle' } },
  img: { is: 'Picture', width: 40, height: 40 },
  lab: { is: 'Label', ...onPaper.strong, size: 22 },
} satisfies Parts;

type Yield = CampaignLevel['SureReward'][number];

/** What the heroes earn in a minute, of one money. */
export class HookEarnItem extends BaseItemRender<Yield, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // Without a config the period is one minute, so `Cnt` is shown unchanged and nothing is
    // divided by undefined.
    const { Type, Cnt } = this.data, { SureTime = MINUTE } = CampaignHelper.getCurrLevelCnf() ?? {};
    this.ui.img.source = PathUtil.getVirtualPath(Type);
    // `Cnt` is earned in `SureTime` seconds: 5 in 30 seconds gives 5 * 60 / 30 = 10 a minute.
    this.ui.lab.text = StringUtils.format(Lang.HOOK_ITEM_EARN, (Cnt * MINUTE) / SureTime);
  }
}
