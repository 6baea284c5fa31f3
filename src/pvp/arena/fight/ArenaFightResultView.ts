import { Lang } from '../../../framework/config/Lang';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { FightView } from '../../../battle/view/FightView';
import { List, row } from '../../../engine';
import { RoleModel } from '../../../role/RoleModel';
import type { ArenaRow } from '../../match/ArenaFightAwatarRenderer';
import { ArenaFightAwatarRenderer2 } from './ArenaFightAwatarRenderer2';

const FIGHT = 3;

/** The result of an arena's battle for a view that shows it itself. */
export class ArenaFightResultView extends BaseFightResult {
  private isBehind = false;

  override open(view: FightView, ...more: unknown[]): void {
    super.open(view, ...more);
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
    list.rows.replaceAll(players.map((player) => ({ ...player, ...(isWin && { isWin }) })));
    this.addLine(list);
    if (isBehind) okBtn.label = Lang.BACK_FUNC;
    this.showShareBtn();
    if (!isWin) DisplayUtils.setVisibleAndLayout(btnAgain, false);
  }

  protected override onConfirm(): void {
    if (!this.isBehind) return super.onConfirm();
    this.closeSelf();
    Vopen('ArenaSimpleView');
  }

  override close(): void {
    super.close();
    FightCtrl.ins().arraySystemRequest(FIGHT);
  }
}
