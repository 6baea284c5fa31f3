/*
 * Chains hidden battles: the callback of one calls skipTeams again with the next index, and the
 * end of the chain opens ResultFloatPanel.
 */
import { viewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { FightType } from '../sim/fightTypes';
import { FightModel } from './FightModel';
import type { Start } from './Mode';

/** Each team fights unseen, until one has lost. Then the player hears how it went. */
export async function skipTeams(starts: readonly Start[], index = 0): Promise<void> {
  const Skipped: any = await viewCode.load('KingFtSkipFightView');
  await Skipped.ready();
  new Skipped(starts, index, (result: number) => {
    if (result === 1 && index + 1 < starts.length) return void skipTeams(starts, index + 1);
    // Battles that were not fought are left out: of three starts, a loss at index 1 reports the
    // first two fids.
    const fids = starts.slice(0, index + 1).map(({ fid }) => fid);
    const type = FightType.KING_FIGHT, resultData = FightModel.ins().getFightResult(type);
    void Vmgr.openNamed('ResultFloatPanel', [{ type, resultData, fids }]);
  });
}
