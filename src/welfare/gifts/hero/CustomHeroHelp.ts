import type { CustomHeroGiftHerosCnf, CustomHeroGiftRaresCnf } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';

/** What the tables say of gifts for a hero of one's choice. */
export class CustomHeroHelp {
  static getCustomHeroGiftHerosCnf(type: number, heroNo: number): CustomHeroGiftHerosCnf | undefined {
    return Conf.CustomHeroGiftHerosCnf[type]?.[heroNo];
  }

  /** The heroes that can be chosen. */
  static getCustomHeroGiftHerosByType(type: number): number[] {
    return Object.keys(Conf.CustomHeroGiftHerosCnf[type] ?? {}).map(Number);
  }

  /** The tiers of a group by their star ranks. */
  static getCustomHeroGiftRaresCnf(type: number, group: number): Readonly<Record<number, CustomHeroGiftRaresCnf>> {
    return Conf.CustomHeroGiftRaresCnf[type]?.[group] ?? {};
  }

  static getCustomHeroGiftRaresInfo(type: number, rare: number, group: number): CustomHeroGiftRaresCnf | undefined {
    return CustomHeroHelp.getCustomHeroGiftRaresCnf(type, group)[rare];
  }
}
