import type { HeroData, ItemData, ItemVirtualData } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { PathUtil } from '../framework/util/PathUtil';
import { BagItemInfo } from './BagItemInfo';

type Row = ItemData | HeroData | ItemVirtualData;
type Hero = { HeroNo: number; Rare?: number; Grade?: number };

const isItem = (no: number | string) => !!Conf.ItemData[Number(no)];

/** What one icon shows: an item, a hero or an amount of money, as a reward, a cost or a possession. */
export class PropItemInfo extends BagItemInfo {
  /** "item", "hero", or the key of a money in small letters. */
  PropType!: string;
  /** The number of the item or hero; of a money the same key. */
  declare ItemNo: any;
  Num?: number;
  /** The icon shows what is owned against this. */
  needNum?: number;
  /** A hero's level and skin. */
  Grade?: number;
  FashionNo?: number;
  /** A tap opens the tip. */
  isCanClick?: boolean;
  /** False: no effects of rarity or equipment. */
  isEffect = true;
  /** A hero that the player has not had before: his card is shown. */
  IsNewHero?: boolean;

  extend?: string;
  CornerSource?: string;
  rightCorner?: string;
  /** After so many milliseconds under a finger the tip opens. */
  longTouch?: number;
  ItemNumScale?: number;
  MagicInfo?: { MagicNo: number };
  highRare?: number;
  subHighRare?: number;

  /** None where there is no such item. */
  static createCfgItem(no: number, count: number, isCanClick = true): PropItemInfo | undefined {
    const row = Conf.ItemData[no];
    if (!row) return undefined;
    const { Rare = 0, Star = 0 } = row;
    return fill({ PropType: 'item', ItemNo: no, Rare, Star, isCanClick, Num: count });
  }

  static createHeroItem({ HeroNo, Rare, Grade }: Hero, isCanClick = true): PropItemInfo {
    return fill({ PropType: 'hero', ItemNo: HeroNo, Rare, Grade: Grade ?? 1, isCanClick, Num: 1 });
  }

  /** A hero that the player owns. */
  static createHero({ Id, HeroNo, Rare, Grade }: Hero & { Id: number }): PropItemInfo {
    return fill({ PropType: 'hero', Id, ItemNo: HeroNo, Rare, Grade });
  }

  static createVirtualdItem(key: string, count: number, isCanClick = true): PropItemInfo {
    return fill({ PropType: key, ItemNo: key, isCanClick, Num: count });
  }

  static createInfo(kind: string, count: number, no = 0, hero?: Hero, isCanClick = true): PropItemInfo | undefined {
    if (kind === 'item') return PropItemInfo.createCfgItem(no, count, isCanClick);
    if (kind === 'hero') return hero && PropItemInfo.createHeroItem(hero, isCanClick);
    return PropItemInfo.createVirtualdItem(kind, count, isCanClick);
  }

  /** The table row, the icon and the name of what a record stands for. */
  static getPropData(info: PropItemInfo, circle = false): { propCnf?: Row; iconUrl: string; name: string } {
    const { PropType, ItemNo } = info;
    const { ItemData, HeroData, ItemVirtualData } = Conf;
    const rows = PropType === 'item' ? ItemData : PropType === 'hero' ? HeroData : ItemVirtualData;
    const propCnf = (rows as Record<string, Row | undefined>)[ItemNo];
    if (!propCnf) return { iconUrl: '', name: '' };
    const iconUrl = circle ? PropItemInfo.getCircleIconUrl(ItemNo) : PropItemInfo.getIoncUrl(ItemNo);
    return { propCnf, iconUrl, name: PropItemInfo.getName(propCnf) };
  }

  static getIoncUrl(no: number | string): string {
    const isHero = !isItem(no) && !Conf.ItemVirtualData[no];
    return isHero ? PathUtil.getAvatarSmallImgPath(Number(no)) : PathUtil.getIconPath(no);
  }

  static getCircleIconUrl(no: number | string): string {
    const row = Conf.ItemData[Number(no)] ?? Conf.ItemVirtualData[no];
    if (!row) return PathUtil.getHeadImgPath(Number(no));
    if (!row.IsCircle) return PathUtil.getIconPath(no);
    return PathUtil.getCircleIconPath(isItem(no) ? Number(no) : row.IconNo);
  }

  static getSmallIconUrl(no: number | string): string {
    return isItem(no) ? PathUtil.getSmallIconPath(Number(no)) : PathUtil.getVirtualPath(no);
  }

  static getName(row: { Name?: string; ItemName?: string }): string {
    return row.Name || row.ItemName || '';
  }
}

const fill = (fields: Partial<PropItemInfo>) => Object.assign(new PropItemInfo(), fields);
