import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** The teams of a legion in the war of light. */
export class LegionLightWarFightView extends QueueRecordView {}
