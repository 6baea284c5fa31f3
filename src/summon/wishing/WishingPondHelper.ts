import type { WishingPondCnf, WishingPondDivineCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

type Draws = WishingPondCnf['Draw'][number];
type PondCost = NonNullable<Draws>['OneDraw'];

/** What the tables say of the wishing pond. */
export class WishingPondHelper {
  static get WishingPondCnf(): WishingPondCnf {
    return Conf.WishingPondCnf;
  }

  /** What changing heroes costs. */
  static getWishingPondItemNo(): number {
    return Conf.WishingPondCnf.ItemNo;
  }

  static getWishingPondDrawCnfByType(type: number): Draws | undefined {
    return Conf.WishingPondCnf.Draw[type];
  }

  /** A hero of that camp and star rank can be changed where there is a row. */
  static getWishingPondTransCnfByRate(camp: number, rare: number): { Cost: PondCost } | undefined {
    return Conf.WishingPondTransCnf[camp]?.[rare];
  }

  /** The camps that star points summon from, in their order. */
  static getWishingPondDivineCnfList(): WishingPondDivineCnf[] {
    return Object.values(Conf.WishingPondDivineCnf);
  }

  static getWishingPondDivineCnfByCamp(camp: number): WishingPondDivineCnf | undefined {
    return this.getWishingPondDivineCnfList().find((row) => row.camp === camp);
  }
}
