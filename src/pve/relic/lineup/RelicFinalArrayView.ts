import { ArrayView } from '../../../hero/formation/ArrayView';

/** The line-up against the boss of the relic tower. */
export class RelicFinalArrayView extends ArrayView {}
