import { PVEFightRecordView } from '../replay/PVEFightRecordView';

/** The trial of the tides: all damage counts. */
export class TidalTrialFightView extends PVEFightRecordView {}
