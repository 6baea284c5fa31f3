/*
 * Draws one chest of the reward window: a badge with its number of stars and a row of what it
 * holds. The rewards are looked up by chapter and stars, so both must have a row in the star
 * reward table.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { BasePropItemWithName } from '../../ui/item/BasePropItemWithName';
import type { StarAward } from './JingJieTBModel';

const FEW = 4;
const WIDE = 50;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 196 },
  imgLine: { is: 'Picture', left: 60, right: 60, top: 0, source: 'kit/line-ink' },
  badge: { is: 'Badge', midX: 0, top: 10, colour: 'gold' },
  list: { is: 'List', midX: 0, top: 52 },
} satisfies Parts;

/** What the chest for so many stars has brought. */
export class JingJieTBChapterRewardItem extends BaseItemRender<StarAward, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgLine, badge, list } = this.ui, { chapter, stars } = this.data;
    const rewards = PropType.getRewardList(Conf.JingjieFightStarRewardCnf[chapter]![stars]!.RewardNo);
    // Set before the list is filled, so that rows made by the filling get the dark look too.
    list.onRowMade = (_, row) => ((row as BasePropItemWithName).isDark = true);
    EuiUtils.setList(list, rewards, BasePropItemWithName);
    // Up to four rewards are laid out with `WIDE`; from five on no value is passed.
    EuiUtils.horizontalLayout(list, rewards.length <= FEW ? WIDE : undefined);
    badge.text = StringUtils.format(Lang.JINGJIE_TB_STAR_REWARDS_NEW_TITLE, CommonUtils.transNumToCHN(stars));
    // The line parts a row from the one above it, so the first has none.
    imgLine.visible = this.index > 0;
  }
}
