/*
 * Shows how a team match ended, once the result is known. `open` takes the view it is given, the
 * one it holds, or a live one of the two team fight types, and hands it the stored result before
 * the base window opens. `reOpenResultWin` is raised when no result is there yet, and `close`
 * lowers it.
 */
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightModel } from '../../../battle/flow/FightModel';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { FightType } from '../../../battle/sim/fightTypes';
import type { FightView } from '../../../battle/view/FightView';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TeamArenaModel } from '../TeamArenaModel';

const FIGHTS = [FightType.TEAM_ARENA, FightType.WORLD_TEAM];

const liveFight = () => FIGHTS.map((type) => FightCtrl.ins().getFightViewByType(type) as FightView | undefined).find(Boolean);

/** How a match of teams has ended, and what it brings. Where the server has not said it yet, the window opens again when it does. */
export class TeamAreFightRewardView extends BaseFightResult {
  override open(view: FightView | undefined = this._fightView ?? liveFight()): void {
    const { result } = FightModel.ins();
    TeamArenaModel.ins().reOpenResultWin = !result;
    if (!view) return this.closeSelf();
    if (result) view.fightResult = result;
    super.open(view);
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const point = this.fightResult?.['point'];
    // A point of 0 counts as won; a result without a point adds no line.
    if (point !== undefined) this.addLine(StringUtils.format(point >= 0 ? Lang.TE_AR_WON : Lang.TE_AR_LOST, point));
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    TeamArenaModel.ins().reOpenResultWin = false;
  }
}
