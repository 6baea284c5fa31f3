import { TipItem } from './TipItem';

/** The same for what shows its contents; both can be open together. */
export class TipRewardItem extends TipItem {}
