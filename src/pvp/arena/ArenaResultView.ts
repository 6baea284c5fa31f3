import type { arena } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { AppVars } from '../../framework/util/AppVars';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { RoleModel } from '../../role/RoleModel';
import { Share, ShareHelper } from '../../social/share/ShareHelper';
import type { BasePropItemWithName } from '../../ui/item/BasePropItemWithName';
import { ArenaModel } from './ArenaModel';
import { ArenaResultSkin } from './ArenaResultSkin';

const FIGHT = 3;
const SHARE = 'Arena';
const VICTORY = 131;
const COLUMNS = 4;
const GAP = 50;

/** How a challenge has ended: both players with their points, and what it has brought. */
export class ArenaResultView extends BaseWin<typeof ArenaResultSkin> {
  static override skin: object = ArenaResultSkin;
  static override readonly keepUnderVisible = true;
  private result!: arena.S2c_skip_finish;
  private isWin = false;

  override initUI(): void {
    super.initUI();
    const { btnOk, btnStreng, btnWatch, listAward, labClose } = this.ui;
    btnOk.label = Lang.CONFIRM;
    labClose.text = Lang.CLOSE_EMPTY_TIPS;
    listAward.onRowMade = (_, row) => ((row as BasePropItemWithName).isDark = true);
    this.addTouchEvent(btnOk, () => this.closeSelf());
    this.addTouchEvent(btnStreng, () => this.touchStreng());
    this.addTouchEvent(btnWatch, () => this.touchWatch());
  }

  override open(result: arena.S2c_skip_finish): void {
    super.open();
    const { comRewardView, listPlayer, listAward, btnStreng } = this.ui, { player_info = [], reward, win_uid } = result;
    this.result = result;
    const isWin = (this.isWin = RoleModel.checkSelfUid(win_uid));
    listPlayer.rows.replaceAll(player_info.map(({ score = 0, ...player }) => ({ ...player, score, ...(isWin && { isWin }) })));
    comRewardView.setFightResultTitle(isWin);
    comRewardView.setGray(!isWin);
    this.playZoomEffect(true);
    if (isWin) SoundMgr.ins().playSoundById(VICTORY);
    const items = RewardHelp.allRewardInfo(reward);
    EuiUtils.setList(listAward, items);
    EuiUtils.autoTileOrHorizontalLayout(listAward, items, COLUMNS, 20, GAP);
    btnStreng.label = isWin ? Lang.SHARE_REPORT : Lang.STRONGER_HELPER;
  }

  private touchStreng() {
    if (this.isWin) ShareHelper.open({ shareType: Share.BATTLE, shareData: this.result.fid, fightType: FIGHT });
    else Vopen('BecomeStrongerWin');
    this.closeSelf();
  }

  private touchWatch() {
    if (!Vmgr.getView('ArenaSimpleView') && !Vmgr.getView('AirShipView')) return;
    FightCtrl.ins().requestFightRecord(this.result.fid);
    this.closeSelf();
  }

  override closeSelf(): void {
    const { old_rank = 0, new_rank = 0 } = this.result;
    const shared = !AppVars.isMiniGmAudit && new_rank < old_rank && call('ShareConnectHelper.checkAreanOpenShare', new_rank, old_rank);
    if (shared && AppVars.isMiniGame) call('ShareConnectCtrl.sendGetShareConInfo', SHARE, shared);
    super.closeSelf();
  }

  override close(): void {
    super.close();
    Object.assign(ArenaModel.ins(), { isPushOpen: false, pushData: null });
    FightCtrl.ins().arraySystemRequest(FIGHT);
  }
}
