import { QueueRecordView } from '../replay/QueueRecordView';

/** The teams on the peak of the sky. */
export class SkyPeakFightView extends QueueRecordView {}
