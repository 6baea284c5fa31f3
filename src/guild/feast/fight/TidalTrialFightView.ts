import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** The trial of the tides: all damage counts. */
export class TidalTrialFightView extends PVEFightRecordView {}
