import { ArrayView } from '../../battle/formation/ArrayView';

/** The line-up for the fate temples. */
export class FateTempleArrayView extends ArrayView {}
