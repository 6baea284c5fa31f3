import { PVEFightRecordView } from '../replay/PVEFightRecordView';

/** A rival on an expedition. */
export class ExpeditionArenaFightView extends PVEFightRecordView {}
