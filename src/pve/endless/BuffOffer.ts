import type { battle } from '../../../build/types/messages';

/** Whoever is to fight, as displays, start records and line-up screens tell it. */
export interface Placed {
  readonly id?: number | string | undefined;
  readonly hero_id?: number | string | undefined;
  readonly pos?: number | undefined;
}

/** What the choice of a buff begins with: the display of a line-up screen, or the battle that was won. */
export interface BuffSource {
  readonly buffs?: readonly number[] | undefined;
  readonly own_queens?: { readonly id: number } | undefined;
  readonly owarlist?: readonly Placed[] | undefined;
  readonly own_assist?: Placed | undefined;
  readonly wave?: number | undefined;
}

/** All that the request for the next battle needs besides the buff. */
export interface NextBattle {
  readonly queenId: number | undefined;
  readonly heroPos: readonly battle.unit[];
  /** Does the choice come from a line-up screen? */
  readonly isSelectTime: boolean;
  readonly assistId: number | undefined;
  /** Of a camp: the next layer begins. */
  readonly otherParam?: boolean;
}

/** A buff that is offered. */
export interface BuffOffer extends NextBattle {
  readonly id: number;
  readonly buffDes: string;
  readonly Title: string;
  readonly QualityRes: string;
  readonly buffData: { readonly buffIcon: string };
}

/** Its row in the tables of either mode. */
export interface BuffRow {
  readonly BuffSkill: number;
  readonly Title: string;
  readonly Describe: string;
  readonly QualityRes: string;
  readonly Icon: string;
}
