import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** A floor of the spirit tower, which the server has fought. */
export class TowerSpiritFightRecordView extends PVEFightRecordView {}
