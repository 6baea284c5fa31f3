import type { PrivilegeShopData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What the tables say of privileges. */
export class PrivilegeShopHelper {
  static getPrivilegeShopData(): Readonly<Record<number, PrivilegeShopData>> {
    return Conf.PrivilegeShopData;
  }

  static getWishingPondDrawCnfByType(id: number): PrivilegeShopData | undefined {
    return Conf.PrivilegeShopData[id];
  }

  /** Will remind the player of one that has run out. */
  static checkOpenTipsView(_id: number): void {}
}
