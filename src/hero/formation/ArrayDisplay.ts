import type { battle } from '../../../build/types/messages';
import type { Display } from '../../battle/flow/Mode';

type Own = 'battle_type' | 'owarlist' | 'own_assist' | 'omagiclist';

/** A magic ware in its box. */
export type BoxedWare = Pick<battle.MagicWare, 'magicNo' | 'pos'>;

/** What a line-up screen opens with: the server's display, or a saved line-up in the same form. */
export interface ArrayDisplay extends Partial<Omit<Display, Own>> {
  battle_type: number;
  owarlist: readonly battle.unit[];
  own_assist?: { readonly hero_id?: number | undefined; readonly pos?: number };
  omagiclist?: readonly BoxedWare[] | undefined;
  /** The heroes that a team should hold. */
  limit?: number | undefined;
  /** 1: opponents don't see this defence. */
  hidden?: unknown;
  /** The boxes for magic wares that the enemy has opened. */
  magicBoxUnlockInfo?: readonly number[];
}

/** The other side of a display. */
export interface EnemyData {
  enemy: ArrayDisplay['ewarlist'];
  enemyMagic?: ArrayDisplay['emagiclist'];
  enemyScore?: number;
  enemyElf?: ArrayDisplay['eelflist'];
  enemytreeGrade?: number;
  magicBoxUnlock?: readonly number[];
}
