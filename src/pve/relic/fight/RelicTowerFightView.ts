import { FightView } from '../../../battle/view/FightView';

/** A floor of the relic tower: seven fight types. */
export class RelicTowerFightView extends FightView {
}
