/*
 * Lists the holders of pillars in one tier and fetches more as the player reaches the end. open
 * asks for the first ones, the model's event redraws the list, and the scroller's 'rest' leads
 * through lookSoon to askMore, which continues from the place kept in the model.
 */
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { listWindow } from '../../../ui/kit/listWindow';
import { OreCtrl } from '../OreCtrl';
import { OreHelper } from '../OreHelper';
import { OreModel } from '../OreModel';

const skin = listWindow('境界玩家', 960, 'OreTierRoleItem');
const FRAMES = 3;

/** Who holds pillars in a tier. At the end of the list the next ones are asked for. */
export class OreTierRoleView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private tier = 1;
  /** Is it still to be seen whether the list has come to its end? */
  private isLooking = false;

  override initUI(): void {
    super.initUI();
    this.observe(OreModel.ins().postUpdateTierRole, () => this.showPlayers());
    this.addEUIEvent(this.ui.scroll, 'rest', () => this.lookSoon());
  }

  override open(tier: number): void {
    super.open();
    // Clears the flag too, so a look left over from before cannot block the first one here.
    Object.assign(this, { tier, isLooking: false });
    this.setTitle(OreHelper.getTierName(tier));
    OreCtrl.ins().sendLookTierRoleInfo(tier, 1, 1, true);
  }

  private showPlayers() {
    const { scroll, list } = this.ui, { tier } = this, { look_info = [] } = OreModel.ins().tierRoleInfo ?? {};
    scroll.empty = Lang.ORE_ROLE_EMPTY;
    // look_info holds the players fetched so far, so the rows are replaced as a whole, not added
    // to.
    list.rows.replaceAll(look_info.map((player) => ({ ...player, tier })));
    scroll.askCommit();
  }

  private lookSoon() {
    // Several 'rest' events within the three frames lead to one look, and so to one request at
    // most.
    if (this.isLooking) return;
    this.isLooking = true;
    TimerMgr.ins().setDelayFrame(FRAMES, this.askMore, this, []);
  }

  private askMore() {
    const { i_area = 0, i_index = 1 } = OreModel.ins().tierRoleInfo ?? {};
    this.isLooking = false;
    // An i_area of 0 means there is nothing to continue from. The window may also have closed, or
    // the list moved off its end, during the wait.
    if (i_area && this.stage && EuiUtils.scrollIsBottom(this.ui.scroll)) OreCtrl.ins().sendLookTierRoleInfo(this.tier, i_area, i_index);
  }
}
