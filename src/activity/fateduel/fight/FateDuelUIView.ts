import { BraveFightUIView } from '../../../pve/boss/fight/BraveFightUIView';

/** Around the battle against the boss who cannot fall: it tells the damage. */
export class FateDuelUIView extends BraveFightUIView {}
