import { FightCtrl } from '../../battle/flow/FightCtrl';
import { ORE_FIGHT, ORE_TEAMS } from './OreConst';

const DEFENCE = 2;

/** Asks for the saved defence, and lets the player change it. */
export const openDefence = (): void => FightCtrl.ins().arrayGetMoreFormation(ORE_TEAMS, DEFENCE, ORE_FIGHT);
