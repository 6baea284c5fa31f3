import type { ById, Id, Int } from '../kinds';
import type { SoulCost } from '../shared';

/** A rarity of the core, and what the next one takes. */
export interface CoreRare extends SoulCost {
  SoulGrade: Int;
  NextRare?: Int;
  /** The star rank of the hero, and the grade that one of his elements must have. */
  Condition?: { HeroRare: Int; SoulGrade: Int };
  /** What the first lit lines bring, one after the other. */
  Resonance1: Id<'GodSoulAttrs'>;
  Resonance2: Id<'GodSoulAttrs'>;
  Resonance3: Id<'GodSoulAttrs'>;
  Resonance4: Id<'GodSoulAttrs'>;
  /** What a core of one element brings. */
  OneColor: Id<'GodSoulAttrs'>;
  BaseAttr: Id<'GodSoulAttrs'>;
}

/** By hero, then by rarity. */
export type Table = ById<ById<CoreRare>>;
