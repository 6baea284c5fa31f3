import { ColorCokeItem } from './ColorCokeItem';

/** A cup of the second kind. */
export class ColorCokeItem1 extends ColorCokeItem {}
