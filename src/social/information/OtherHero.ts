import type { hero } from '../../../build/types/messages';
import { BagHelp } from '../../bag/BagHelp';
import { Conf } from '../../framework/config/Conf';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { HeroItemInfo } from '../../records/HeroItemInfo';

/** A hero who is not the player's own, with what others may see of him. */
export class OtherHero extends HeroItemInfo {
  /** His place among all heroes of his number. */
  Rank?: number | undefined;
  /** All that he wears, his grid apart. */
  Equips: readonly BagItemInfo[] = [];
  gird_item_info?: BagItemInfo | undefined;
  life_info?: hero.ShownRune | undefined;

  /** Reads what the server tells of him. */
  fill(info: Partial<hero.HeroInfo>): this {
    const { Rank, Pos, Camp, life_info, worn = [], gird_item_info } = info;
    HeroItemInfo.trans2Struct(info, this);
    return Object.assign(this, {
      Rank, Pos, Camp, life_info, Equips: worn.map(BagHelp.bagInfo),
      gird_item_info: gird_item_info && BagHelp.bagInfo(gird_item_info),
    });
  }

  /** What he wears of a kind; of a sub-kind where one is given. */
  wornOf(kind: number, subKind?: number): BagItemInfo[] {
    return this.Equips.filter(({ ItemNo }) => {
      const { Kind, SubKind } = Conf.ItemData[ItemNo] ?? {};
      return Kind === kind && (subKind === undefined || SubKind === subKind);
    });
  }
}
