/*
 * Adds the arena's own steps to the shared result window: a share request after a better place,
 * and, on closing, the clearing of the result that `ArenaModel` holds back.
 */
import type { arena } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { call } from '../../framework/event/features';
import { AppVars } from '../../framework/util/AppVars';
import { Vmgr } from '../../framework/view/ViewMgr';
import { VSResultView } from '../match/VSResultView';
import { ArenaModel } from './ArenaModel';

const SHARE = 'Arena';

/** How a challenge has ended: both players with their points, and what it has brought. */
export class ArenaResultView extends VSResultView<arena.S2c_skip_finish> {
  protected override touchWatch(): void {
    if (Vmgr.getView('ArenaSimpleView') || Vmgr.getView('AirShipView')) super.touchWatch();
  }

  override closeSelf(): void {
    const { old_rank = 0, new_rank = 0 } = this.result;
    // A smaller number is a better place: from 12 to 9 the helper is asked, from 9 to 12 it is
    // not. Missing ranks both become 0, which counts as no gain.
    const shared = !AppVars.isMiniGmAudit && new_rank < old_rank && call('ShareConnectHelper.checkAreanOpenShare', new_rank, old_rank);
    if (shared && AppVars.isMiniGame) call('ShareConnectCtrl.sendGetShareConInfo', SHARE, shared);
    super.closeSelf();
  }

  override close(): void {
    super.close();
    Object.assign(ArenaModel.ins(), { isPushOpen: false, pushData: null });
    FightCtrl.ins().arraySystemRequest(this.fightType);
  }
}
