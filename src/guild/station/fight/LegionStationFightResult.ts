/*
 * Adds the station's lines to the result of a won battle and, on closing, either posts the break
 * effect or calls for the main info.
 */
import { call } from '../../../framework/event/features';
import type { LegionStationFightView } from './LegionStationFightView';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { stationLines } from './stationLines';

/** The result of a battle for a station of the legion. */
export class LegionStationFightResult extends BaseFightResult {
  protected override doInitUI(): void {
    super.doInitUI();
    if (!this.isWin) return;
    for (const line of stationLines((this._fightView as LegionStationFightView).station)) this.addLine(line);
  }

  override close(...args: unknown[]): void {
    // Worked out before the window closes, so that the choice below rests on the result it was
    // showing.
    const { isWin, fightResult } = this, broken = isWin && fightResult?.['legionGarrison'];
    super.close(...args);
    if (broken) call('StationModel.postShowBreakEff', broken.id);
    else call('StationCtrl.sendMainInfo');
  }
}
