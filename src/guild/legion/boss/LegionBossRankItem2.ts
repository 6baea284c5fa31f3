import { LegionBossRankItem } from './LegionBossRankItem';

/** A player in the ranking of players. */
export class LegionBossRankItem2 extends LegionBossRankItem {}
