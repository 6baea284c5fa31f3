import { ArrayView } from '../../hero/formation/ArrayView';

/** The line-up for a tower of the adventure. */
export class ArrayGuildAdvView extends ArrayView {}
