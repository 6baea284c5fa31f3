import { Conf } from '../../framework/config/Conf';
import { PropItemInfo } from '../../records/PropItemInfo';

/** A hero by his number, or a spirit by its item. */
export const heartIcon = (no: number): PropItemInfo | undefined =>
  Conf.ItemData[no] ? PropItemInfo.createCfgItem(no, 1, false)
    : PropItemInfo.createHeroItem({ HeroNo: no, Rare: Conf.HeroData[no]?.Rare }, false);
