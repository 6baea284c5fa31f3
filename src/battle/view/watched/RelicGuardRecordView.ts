import { PVEFightRecordView } from '../replay/PVEFightRecordView';

/** A battle for a guarded relic, which the server has fought. */
export class RelicGuardRecordView extends PVEFightRecordView {}
