import { LegionBossEquipListView } from './LegionBossEquipListView';

/** Cores to wear in the last place. */
export class LegionBossEquipList2View extends LegionBossEquipListView {}
