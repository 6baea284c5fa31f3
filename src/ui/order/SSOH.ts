import type { SoulwarGrade } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import type { Bar } from '../kit/Bar';

const lastOf = (rows: object = {}) => Math.max(0, ...Object.keys(rows).map(Number));
const points = ['holypoint', 'demonpoint', 'spiritpoint'];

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

  /** The last of the levels that are worth more than the others; 0 where there is none. */
  static getMaxNodeLv(type: number, round: number): number {
    return SSOH.getNodes(type, round).at(-1) ?? 0;
  }

  /** The next of them for a player of that level; -1 behind the last one. */
  static getCurNodeLv(type: number, round: number, level: number): number {
    return SSOH.getNodes(type, round).find((node) => node > level) ?? -1;
  }

  /** Its points, as the ways to them are asked for. */
  static itemGetWayType(type: number): string {
    return points[type - 1] ?? '';
  }

  /** How far the level is. */
  static setBarUI(type: number, level: number, exp: number, bar: Bar): void {
    const most = Conf.SoulwarUpgrade[type]?.[level]?.MaxExp;
    bar.textOf = most ? null : () => '已满级';
    bar.max = most ?? 1;
    bar.value = most ? exp : 1;
  }

  private static getNodes(type: number, round: number): number[] {
    const { Grade = {} } = SSOH.getCfg(round, type) ?? {};
    return Object.keys(Grade).map(Number).filter((grade) => Grade[grade]!.IsHigh);
  }
}
