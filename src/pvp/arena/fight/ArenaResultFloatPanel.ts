/*
 * Shows how a challenge ended in a floating panel, with the fighters in a row at the top and the
 * scroller moved down below them. The message arrives as the outcome's result data; it is reshaped
 * on opening and then read back from the stored parameter for the winner, the fighters and the
 * battle's record.
 */
import type { arena } from '../../../../build/types/messages';
import { List, row } from '../../../engine';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { Outcome } from '../../../battle/result/Outcome';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RoleModel } from '../../../role/RoleModel';
import { ArenaFightAwatarRenderer, type ArenaRow } from '../../match/ArenaFightAwatarRenderer';

const BELOW_PLAYERS = 106;

/** A challenge has ended while the player was elsewhere. */
export class ArenaResultFloatPanel extends ResultFloatPanel {
  private readonly players = Object.assign(new List<ArenaRow>(), { rowClass: ArenaFightAwatarRenderer, arrange: row({ gap: 16 }) });

  override open(outcome: Outcome): void {
    const result = outcome.resultData as unknown as arena.S2c_skip_finish;
    // The rewards arrive as reward but are handed on as rinfo; a message without any gives an
    // empty list. Both objects are copied, so the caller's outcome stays as it was.
    super.open({ ...outcome, resultData: { ...result, rinfo: result.reward ?? [] } });
  }

  private get result() {
    return this.param!.resultData as unknown as arena.S2c_skip_finish;
  }

  protected override getIsWin(): boolean {
    return RoleModel.checkSelfUid(this.result.win_uid);
  }

  protected override openFunLocal(): void {
    super.openFunLocal();
    const { dataUiGroup, grpRole, scroller } = this.ui, { isWin } = this, { player_info = [] } = this.result;
    grpRole.visible = false;
    scroller.top = BELOW_PLAYERS;
    // A missing score becomes 0. isWin is added to the rows only after a win, so after a defeat
    // the key is absent and not false.
    this.players.rows.replaceAll(player_info.map(({ score = 0, ...player }) => ({ ...player, score, ...(isWin && { isWin }) })));
    dataUiGroup.add(Object.assign(this.players, { midX: 0, y: 0 }));
  }

  protected override strengBtnWinFunc(): void {
    Vopen('ArenaSimpleView');
  }

  protected override showStatisticsResult(): void {
    FightCtrl.ins().requestFightRecord(this.result.fid, false, true);
  }
}
