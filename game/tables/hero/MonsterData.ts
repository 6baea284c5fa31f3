/*
 * Describes an enemy's row as a shared figure with its own skeleton and fighting values.
 */
import type { Art, Id, Int } from '../kinds';
import type { Figure } from '../shared';

/** The enemies that are no heroes. */
export interface MonsterData extends Figure {
  Rare: Int;
  Modle: Art<'dragon/ui/{}', string>;
  Modle_Q?: string;
  SkillGroup?: Id<'HeroSkillGroup'>;
  RageKill?: Int;
  EffPos?: Int[];
  ExclusiveNo?: Int;
}

/**
 * The row's key fills the braces: row 12 names hv_bigskill_12.mp3.
 */
export type KeyArt = 'sound/s_cn/fight/bigskill/hv_bigskill_{}.mp3';
