/*
 * Tells the player how a battle has ended without showing it. `initUI` wires the buttons, and
 * `open` then fills the window from a result and keeps both the result and whether the player won,
 * because the handlers need them later. All three buttons end by closing the window; two of them
 * first lead on to sharing, to advice or to the replay.
 */
import type { sent } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { RoleModel } from '../../role/RoleModel';
import { Share, ShareHelper } from '../../social/share/ShareHelper';
import type { BasePropItemWithName } from '../../ui/item/BasePropItemWithName';
import type { ArenaRow } from './ArenaFightAwatarRenderer';
import { vsResultSkin } from './vsResultSkin';

const VICTORY = 131;
const COLUMNS = 4;
const GAP = 50;
/** Names are larger than the icons. */
const PAD = { left: 20, right: 20, top: 4, bottom: 8 };

/** How a battle between players has ended that was not shown. */
export interface VSResult {
  readonly fid: string;
  readonly win_uid: string;
  readonly player_info?: readonly (Omit<ArenaRow, 'score'> & { readonly score?: number })[];
  readonly reward?: readonly sent.reward.OneRewardInfo[];
}

/** How a skipped battle has ended: both players with their points, and what it has brought. */
export class VSResultView<R extends VSResult = VSResult> extends BaseWin<typeof vsResultSkin> {
  static override skin: object = vsResultSkin;
  static override readonly keepUnderVisible = true;
  protected readonly fightType: number = 3;
  /**
   * Set by `open` and read by the handlers of the buttons, so it has no value before the first
   * opening.
   */
  protected result!: R;
  private isWin = false;

  override initUI(): void {
    super.initUI();
    const { btnOk, btnStreng, btnWatch, listAward, labClose } = this.ui;
    btnOk.label = Lang.CONFIRM;
    labClose.text = Lang.CLOSE_EMPTY_TIPS;
    // The hook has to be in place before `open` fills the list, or the rows made by then would
    // miss the dark look.
    listAward.onRowMade = (_, row) => ((row as BasePropItemWithName).isDark = true);
    this.addTouchEvent(btnOk, () => this.closeSelf());
    this.addTouchEvent(btnStreng, () => this.touchStreng());
    this.addTouchEvent(btnWatch, () => this.touchWatch());
  }

  override open(result: R): void {
    super.open();
    const { comRewardView, listPlayer, listAward, btnStreng } = this.ui, { player_info = [], reward, win_uid } = result;
    this.result = result;
    // Victory is judged from the player's own side: he has won if the winner's uid is his.
    const isWin = (this.isWin = RoleModel.checkSelfUid(win_uid));
    // A missing score becomes 0. On a win both rows get `isWin: true`, not just the winner's; on a
    // loss the key is not added at all, so a row can tell by its absence.
    listPlayer.rows.replaceAll(player_info.map(({ score = 0, ...player }) => ({ ...player, score, ...(isWin && { isWin }) })));
    comRewardView.setFightResultTitle(isWin);
    comRewardView.setGray(!isWin);
    this.playZoomEffect(true);
    if (isWin) SoundMgr.ins().playSoundById(VICTORY);
    const items = RewardHelp.allRewardInfo(reward);
    EuiUtils.setList(listAward, items);
    EuiUtils.autoTileOrHorizontalLayout(listAward, items, COLUMNS, 20, GAP).pad = PAD;
    // One button has two uses. This label and the choice in `touchStreng` both go by `isWin` and
    // have to be changed together.
    btnStreng.label = isWin ? Lang.SHARE_REPORT : Lang.STRONGER_HELPER;
  }

  private touchStreng() {
    // Sharing needs only the `fid`, since the battle is looked up by it; the names of the players
    // are not passed on here.
    if (this.isWin) ShareHelper.open({ shareType: Share.BATTLE, shareData: this.result.fid, fightType: this.fightType });
    else Vopen('BecomeStrongerWin');
    this.closeSelf();
  }

  protected touchWatch(): void {
    FightCtrl.ins().requestFightRecord(this.result.fid);
    this.closeSelf();
  }
}
