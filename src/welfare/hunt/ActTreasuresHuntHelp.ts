import type { TreasuresHuntCnf, TreasuresHuntRate } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { PropItemInfo } from '../../records/PropItemInfo';

/** What the tables say of treasure hunts. */
export class ActTreasuresHuntHelp {
  static getCnf(kind: number): TreasuresHuntCnf | undefined {
    return Conf.TreasuresHuntCnf[kind];
  }

  static getRateDescConfsMap(kind: number): Readonly<Record<number, TreasuresHuntRate>> {
    return Conf.TreasuresHuntRate[kind] ?? {};
  }

  /** What a row of the rates brings. */
  static getTreasure({ RewardTag, ItemNo, ShowNum }: TreasuresHuntRate): PropItemInfo | undefined {
    const item = PropItemInfo.createInfo(RewardTag, 0, ItemNo);
    return item && Object.assign(item, { Num: ShowNum });
  }

  /** What a hunt is paid with. */
  static getTicketPropItem(kind: number): PropItemInfo | undefined {
    return PropItemInfo.createCfgItem(Conf.TreasuresHuntCnf[kind]?.Ticket ?? 0, 1);
  }

  /** Tickets for the first draw of a day, and for each later one. */
  static getCostConfs(kind: number): { first: number; later: number } {
    const { First: first = 0, Later: later = 0 } = Conf.TreasuresHuntCnf[kind] ?? {};
    return { first, later };
  }
}
