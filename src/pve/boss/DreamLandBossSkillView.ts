import { SkillTile } from '../../ui/item/SkillTile';

/** A skill of a boss in the dreamland. */
export class DreamLandBossSkillView extends SkillTile {}
