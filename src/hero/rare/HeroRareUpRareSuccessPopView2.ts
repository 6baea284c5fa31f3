import { HeroRareUpRareSuccessPopView } from './HeroRareUpRareSuccessPopView';

/** The same over the hero's own window: others wait until it is closed. */
export class HeroRareUpRareSuccessPopView2 extends HeroRareUpRareSuccessPopView {}
