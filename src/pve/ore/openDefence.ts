import { FightCtrl } from '../../battle/flow/FightCtrl';
import { DEFENCE } from '../../battle/sim/fightTypes';
import { ORE_FIGHT, ORE_TEAMS } from './OreConst';

/** Asks for the saved defence, and lets the player change it. */
export const openDefence = (): void => FightCtrl.ins().arrayGetMoreFormation(ORE_TEAMS, DEFENCE, ORE_FIGHT);
