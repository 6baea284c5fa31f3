import { ArrayView } from '../../hero/formation/ArrayView';

/** The line-up for the fate temples. */
export class FateTempleArrayView extends ArrayView {}
