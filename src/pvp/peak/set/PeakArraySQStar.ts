import { CommonStar } from '../../../ui/item/CommonStar';

/** A star of a holy ware. */
export class PeakArraySQStar extends CommonStar {}
