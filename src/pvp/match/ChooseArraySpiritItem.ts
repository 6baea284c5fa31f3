import { ChampionMyArraySpiritItem } from './ChampionMyArraySpiritItem';

/** The same with a lock of its own. */
export class ChooseArraySpiritItem extends ChampionMyArraySpiritItem {
  protected override readonly lock = 'img_jllock_png';
}
