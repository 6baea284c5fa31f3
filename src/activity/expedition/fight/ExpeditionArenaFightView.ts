import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** A rival on an expedition. */
export class ExpeditionArenaFightView extends PVEFightRecordView {}
