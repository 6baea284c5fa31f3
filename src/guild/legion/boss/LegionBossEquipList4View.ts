import { LegionBossEquipList3View } from './LegionBossEquipList3View';

/** Cores for the last place of a plan. */
export class LegionBossEquipList4View extends LegionBossEquipList3View {}
