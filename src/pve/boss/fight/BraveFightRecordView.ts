import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** A battle of the brave, which the server has fought. */
export class BraveFightRecordView extends PVEFightRecordView {
  static override readonly result = 'BraveFightResultView';
  static override readonly floatPanel = 'BraveResultFloatPanel';
}
