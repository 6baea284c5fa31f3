import { viewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { FightModel } from './FightModel';
import type { Start } from './Mode';

const KING = 83;

/** Each team fights unseen, until one has lost. Then the player hears how it went. */
export async function skipTeams(starts: readonly Start[], index = 0): Promise<void> {
  const Skipped: any = await viewCode.load('KingFtSkipFightView');
  await Skipped.ready();
  new Skipped(starts, index, (result: number) => {
    if (result === 1 && index + 1 < starts.length) return void skipTeams(starts, index + 1);
    const fids = starts.slice(0, index + 1).map(({ fid }) => fid);
    void Vmgr.openNamed('ResultFloatPanel', [{ type: KING, resultData: FightModel.ins().getFightResult(KING), fids }]);
  });
}
