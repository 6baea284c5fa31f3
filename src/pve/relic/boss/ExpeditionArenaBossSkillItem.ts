import { DreamLandBossSkillView } from '../../boss/DreamLandBossSkillView';

/** A skill of a boss whom the player studies before he fights. */
export class ExpeditionArenaBossSkillItem extends DreamLandBossSkillView {}
