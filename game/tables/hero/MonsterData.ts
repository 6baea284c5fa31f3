import type { Id, Int } from '../kinds';
import type { Figure } from '../shared';

/** The enemies that are no heroes. */
export interface MonsterData extends Figure {
  Rare: Int;
  Modle: string;
  Modle_Q?: string;
  SkillGroup?: Id<'HeroSkillGroup'>;
  RageKill?: Int;
  EffPos?: Int[];
  ExclusiveNo?: Int;
}
