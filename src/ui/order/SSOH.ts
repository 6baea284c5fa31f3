import type { SoulwarGrade } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

const lastOf = (rows: object = {}) => Math.max(0, ...Object.keys(rows).map(Number));

/** What the tables say of orders. */
export class SSOH {
  /** The rewards of a round; the last one that is known goes on. */
  static getCfg(round: number, type: number): SoulwarGrade | undefined {
    const rounds = Conf.SoulwarGrade[type];
    return rounds?.[round] ?? rounds?.[lastOf(rounds)];
  }

  /** The level behind the last one that can be filled. */
  static getMaxGrade(type: number): number {
    return lastOf(Conf.SoulwarUpgrade[type]) + 1;
  }
}
