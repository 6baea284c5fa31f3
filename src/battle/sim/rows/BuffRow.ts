import type { BuffData } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';
import { numbers, Rows } from './Rows';

/** When a buff ends. */
export const End = { TIME: 2, GIVER: 4, NEVER: 5, SKILL: 6 } as const;

/** A buff as its texts say, read. */
export class BuffRow {
  /** The effect type, then its arguments: argument 1 is `fx[1]`. */
  readonly fx: readonly number[];
  readonly endType1: number;
  /** NaN where the text has none: such a time never comes. */
  readonly endValue1: number;
  readonly endType2: number;
  readonly endValue2: number;
  readonly isNegative: boolean;
  readonly isIntervalHurt: boolean;

  constructor(readonly id: number, readonly conf: BuffData) {
    this.fx = numbers(conf.Fx);
    const ends = conf.EndPoint.split('|').map(numbers);
    [this.endType1 = 0, this.endValue1 = NaN] = ends[0]!;
    [this.endType2 = 0, this.endValue2 = NaN] = ends[1] ?? [];
    const sub = conf.SubKind ?? 0;
    this.isNegative = sub >= 1 && sub <= 10000;
    this.isIntervalHurt = sub >= 10001 && sub <= 20000;
  }

  /** The effect type, which chooses the class. */
  get fxType(): number {
    return this.fx[0] ?? 0;
  }
}

/** The buffs by id. */
export const buffRows = new Rows((id) => {
  const conf = Conf.BuffData[id];
  return conf ? new BuffRow(id, conf) : null;
});
