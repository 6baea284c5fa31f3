/*
 * Shows the rewards for the places of guilds, read from the feast's base table and needing no
 * request. `placesOf` turns the table's `ClubRanks` into the form that the reward view takes, and
 * `initDataCC` decides whose table it is.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';
import { type Bound, toGuild } from './bind';
import { placesOf } from './placesOf';

const skin = { self: { is: 'Self', ...full }, rewards: { is: 'CmnRankRewView', ...full } } satisfies Parts;

/** What the places of guilds bring to their members. */
export class GuildDishGRewardRankView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  static readonly titleSource: string = '排名奖励';

  protected initDataCC(): Bound {
    return toGuild();
  }

  override onAdded(): void {
    this.ui.rewards.setData({ rank: placesOf(this.initDataCC().model.baseCfg.ClubRanks), hideSelf: true });
  }
}
