import { Vopen } from '../../framework/view/ViewMgr';
import { BlobCompress } from '../sim/record/BlobCompress';
import { FightStarts } from './FightStarts';

/** The one entrance to all battles: those that are fought, and those that are watched. */
export class FightCtrl extends FightStarts {
  /** Asks for the record of a battle, for the window of its fight type. */
  requestPveRecord(_fid: string, _type: number): void {}

  /** Shows the record of a battle, or those of a queue from one of them on. */
  requestFightRecord(fid: string, countDown = false): void {
    this.send(115, { fid }, ({ record }) => {
      void BlobCompress.Decompress(record).then((found) => found && Vopen('StatisticsResult', found, false, countDown));
    });
  }

  sendQueueRecord(fids: readonly string[], index: number, countDown = false): void {
    const ids = fids.filter(Boolean), fid = ids[index];
    if (!fid) return;
    this.send(115, { fid }, async ({ record }) => {
      const found = await BlobCompress.Decompress(record);
      if (found) Vopen('StatisticsQueueResult', ids.map((_, i) => (i === index ? found : undefined)), false, countDown, index, ids);
    });
  }
}
