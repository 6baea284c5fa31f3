import type { Id } from '../kinds';

/** Ways to become stronger, offered after a lost battle. */
export interface BattleJumpWay {
  Name: string;
  /** The name of its picture. */
  Icon: string;
  /** The function that it leads to. */
  FuncNo: Id<'ActivateData'>;
  /** Offered only where a hero of the battle can still grow in this: "grade", "rare" or "equip". */
  condition?: string;
}
