import { ActLGPopUpView2 } from './ActLGPopUpView2';

/** The same for spirits. */
export class ActLGPopUpSpiritView extends ActLGPopUpView2 {}
