import { ArrayView } from '../formation/ArrayView';

/** The line-up against the training dummy. */
export class TrainArray extends ArrayView {}
