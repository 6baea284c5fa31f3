import { Conf } from '../../framework/config/Conf';

/** Knows what settings go by, and what new names cost. */
export class ChangeNameConfigsHelper {
  static getSystemSetCommonConfig() {
    return Conf.systemSetCommonConfig;
  }

  static getChangeNameDataById(id: number) {
    return Conf.ChangeNameData[id];
  }

  /** Is that hero left out of lists? */
  static getShieldHeroDataByHeroNo(heroNo: number): boolean {
    return Conf.systemSetCommonConfig.DelHero?.includes(heroNo) ?? false;
  }
}
