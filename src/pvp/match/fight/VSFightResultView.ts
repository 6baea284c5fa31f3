/*
 * Fills the result window of a watched battle from `fightResult`: who has won, a row for each
 * player, and the buttons that fit the outcome. Subclasses name the contest's window in `home`,
 * which is opened on confirming if the battle was cut out when the result came.
 */
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import type { FightView } from '../../../battle/view/FightView';
import { List, row } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { Vmgr } from '../../../framework/view/ViewMgr';
import type { WindowName } from '../../../framework/view/windows';
import { RoleModel } from '../../../role/RoleModel';
import type { ArenaRow } from '../ArenaFightAwatarRenderer';
import { ArenaFightAwatarRenderer2 } from './ArenaFightAwatarRenderer2';

/** The result of a battle between players that was watched: both with their points, and what it has brought. */
export abstract class VSFightResultView extends BaseFightResult {
  /** The window of the contest, for those who have left the battle behind other screens. */
  protected abstract get home(): WindowName;
  private isBehind = false;

  override open(view: FightView, ...more: unknown[]): void {
    super.open(view, ...more);
    // Kept from the moment of opening, so that confirming goes by this and not by what the view
    // has become since.
    this.isBehind = view.isCutOut;
  }

  protected override initIsWin(): boolean {
    return RoleModel.checkSelfUid(this.fightResult?.['win_uid']);
  }

  protected override $getRewardSkinName() {
    return 'lines' as const;
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { isWin, isBehind, ui: { btnAgain, okBtn } } = this, players: ArenaRow[] = this.fightResult?.['player_info'] ?? [];
    const list = Object.assign(new List<ArenaRow>(), { rowClass: ArenaFightAwatarRenderer2, arrange: row({ gap: 16 }) });
    // The key `isWin` is added only on a win. After a loss `ArenaFightAwatarRenderer2` therefore
    // hides icon and points, unless the player's entry brings an `isWin` of its own.
    list.rows.replaceAll(players.map((player) => ({ ...player, ...(isWin && { isWin }) })));
    this.addLine(list);
    if (isBehind) okBtn.label = Lang.BACK_FUNC;
    this.showShareBtn();
    if (!isWin) DisplayUtils.setVisibleAndLayout(btnAgain, false);
  }

  protected override onConfirm(): void {
    // In the usual case the base decides what follows. Otherwise its steps are skipped, and
    // closing is followed by the contest's own window.
    if (!this.isBehind) return super.onConfirm();
    this.closeSelf();
    void Vmgr.openNamed(this.home);
  }
}
