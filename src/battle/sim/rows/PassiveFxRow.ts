import type { PassiveFxData } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';
import { numbers, Rows } from './Rows';

/** A condition on the owner of a passive. */
export interface SelfCondition {
  readonly no: number;
  /** Its first and second argument. */
  readonly a: number | undefined;
  readonly b: number | undefined;
  /** The first argument, where it is a list. */
  readonly list: readonly number[];
}

/** The effect of a passive as its texts say, read. */
export class PassiveFxRow {
  readonly conditions: readonly SelfCondition[];
  /** The effect number, then its arguments: A1 is `fx[1]`; one beyond the length is absent. */
  readonly fx: readonly number[];

  constructor(readonly id: number, readonly conf: PassiveFxData) {
    this.fx = numbers(conf.Fx);
    this.conditions = (conf.SelfCondition || '').split('&').filter(Boolean).map((text) => {
      const [no, a, b] = text.split(',');
      const list = a ? a.split('|').map(Number) : [];
      return { no: Number(no), a: list[0], b: b ? Number(b) : undefined, list };
    });
  }
}

/** The effects of passives by id. */
export const passiveFxRows = new Rows((id) => {
  const conf = Conf.PassiveFxData[id];
  return conf ? new PassiveFxRow(id, conf) : null;
});
