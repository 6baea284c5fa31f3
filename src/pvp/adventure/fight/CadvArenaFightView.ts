import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** A battle of the adventure arena, which the server has fought. */
export class CadvArenaFightView extends PVEFightRecordView {
  static override readonly result = 'CadvArenaFightResult';
  static override readonly floatPanel = 'CadvArenaResultFloatPanel2';
}
