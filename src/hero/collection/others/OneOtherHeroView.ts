import { OthersHeroFV } from './OthersHeroFV';

/** A single hero of another player, over the window in which he was found. */
export class OneOtherHeroView extends OthersHeroFV {
  override background = true;
}
