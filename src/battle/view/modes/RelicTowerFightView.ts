import { FightView } from '../FightView';

/** A floor of the relic tower: seven fight types. */
export class RelicTowerFightView extends FightView {
}
