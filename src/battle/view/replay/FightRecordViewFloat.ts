import { FightRecordView } from './FightRecordView';

/** The same once more: it can stand beside a replay that is open already. */
export class FightRecordViewFloat extends FightRecordView {}
