import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** The teams on the peak of the sky. */
export class SkyPeakFightView extends QueueRecordView {}
