import { ActLGPopUpView2 } from './ActLGPopUpView2';

/** The same for the grid of lives. */
export class ActLGPopUpGameGirdView extends ActLGPopUpView2 {}
