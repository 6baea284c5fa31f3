/*
 * Lists the rewards of all tiers, either those for reaching a tier or those for the end of a
 * season, as the kind given to onAdded decides. Rows are built from the tier table together with
 * the player's tier info in AbattoirModel, and built again when that info or a claimed reward
 * comes in. Claiming is one request for the whole list, not one for each row.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { RedPointModel } from '../../role/RedPointModel';
import { full } from '../../ui/kit/look';
import { AbattoirCtrl } from './AbattoirCtrl';
import { AbattoirModel } from './AbattoirModel';
import type { TierReward } from './AbattoirTierRewardItem';

const REACHED = 0;
const REWARD_RED = 40502;

const skin = {
  self: { is: 'Self', ...full },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 0, in: { takes: { bottom: 96 } }, parts: {
      list: { is: 'List', rowClass: 'AbattoirTierRewardItem', column: { gap: 10 } },
    },
  },
  btnTake: { is: 'GreenButton', midX: 0, bottom: 0, visible: false, in: { takes: { visible: true } } },
} satisfies Parts<'takes'>;

/** What the tiers bring: 0 when the player has come so far, 1 at the end of a season. */
export class AbattoirTierRewardTabView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private kind = REACHED;

  override onAdded(kind: number = REACHED): void {
    const { btnTake } = this.ui, model = AbattoirModel.ins(), redPoints = RedPointModel.ins();
    this.kind = kind;
    // The 'takes' state shows the button and keeps 96 free below the list for it; the season list
    // has neither.
    this.state = kind === REACHED ? 'takes' : '';
    btnTake.label = Lang.PICK;
    this.addTouchEvent(btnTake, () => AbattoirCtrl.ins().sendGetTierReward());
    this.observeServerRedPoint(btnTake, REWARD_RED);
    // Tiers from which the player has fallen again count too: the server knows what is left to take.
    this.refreshOn(() => (btnTake.enabled = redPoints.getServerRP(REWARD_RED)), redPoints.postServerRPUpdate);
    this.refreshOn(this.showTiers, model.onGetTierInfo, model.onGetTierReward);
    // Info that is already loaded is used as it is.
    if (!model.dt) AbattoirCtrl.ins().sendGetTierInfo();
  }

  private showTiers() {
    const { dt } = AbattoirModel.ins(), isReached = this.kind === REACHED;
    // Before the info has come this is empty, so no row is ticked and none is marked as the
    // player's own.
    const taken = dt?.tier_info.filter(({ tier_state }) => tier_state) ?? [];
    const rows = Object.entries(Conf.PlatformLeagueTier).map(([no, { ReachReward, SeasonReward }]): TierReward => {
      const tier = Number(no), isTaken = isReached && taken.some(({ tier_no }) => tier_no === tier);
      return { tier, rewId: isReached ? ReachReward : SeasonReward, isTaken, isOwn: tier === dt?.s_tier_no };
    });
    // The table runs from the lowest tier number up; reversed, the highest tier stands on top.
    this.fillList(this.ui.list, rows.reverse());
  }
}
