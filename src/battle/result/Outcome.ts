import type { FightResult } from '../flow/FightModel';
import type { FightRecord } from '../sim/record/FightRecord';
import type { FightView } from '../view/FightView';

/** A battle that is over, as the small result windows are told of it. `Ext` is what a mode adds. */
export interface Outcome<Ext = unknown> {
  /** The fight type. */
  readonly type: number;
  /** Its window, where that is still open. */
  readonly view?: FightView | undefined;
  readonly resultData: FightResult | undefined;
  /** Of a battle that was fought here. */
  readonly record?: FightRecord | undefined;
  /** Battles whose records the server keeps. */
  readonly fids?: readonly string[];
  readonly closeFunc?: () => void;
  readonly extData?: Ext;
}
