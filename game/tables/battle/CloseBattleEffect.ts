import type { Id } from '../kinds';

/** The heroes whose greatest skills can be shown without their effects. */
export interface CloseBattleEffect {
  heros: Id<'HeroData'>[];
}

export type Table = CloseBattleEffect;
