import { FashionPreView } from './FashionPreView';

/** The skin that a card lends. */
export class FashionPreView1 extends FashionPreView {}
