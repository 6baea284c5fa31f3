/*
 * Draws one cost entry: the icon, the name in its rarity colour, and the amount held against the
 * amount needed. Items and moneys take different ways to an icon record and share the rest. The
 * caller supplies both amounts, so nothing here looks into the bag or the purse.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper } from '../../ui/kit/look';

/** So much of an item, or of a money by its key. */
export interface BadgeCost {
  /**
   * An item's number, or the money's key, such as 'cash'.
   */
  itemNo: number | string;
  /** "item", or the key of a money. */
  Type: string;
  /**
   * The amount needed.
   */
  num: number;
  /**
   * The amount the player had when the entry was made; a change needs a new entry.
   */
  hasNum: number;
}

const SIZE = 20;
/**
 * Serves as the row's width and as the limit for the name.
 */
const WIDTH = 150;

const skin = {
  self: { is: 'Self', width: WIDTH, height: 158 },
  costItem: { is: 'BasePropItem', midX: 0, top: 0, scale: 0.92 },
  nameLab: { is: 'Label', ...onPaper.strong, size: SIZE, midX: 0, top: 98, in: { chinese: { size: SIZE }, eng: { size: 18 } } },
  labCount: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 128 },
} satisfies Parts<'eng' | 'chinese'>;

/** What something costs: its icon, its name, and how much the player has of it. */
export class BadgeUpCostItem extends BaseItemRender<BadgeCost, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { costItem, nameLab, labCount } = this.ui, { itemNo, Type, num, hasNum } = this.data;
    const icon = Type === 'item' ? PropItemInfo.createCfgItem(Number(itemNo), 0) : PropItemInfo.createVirtualdItem(Type, 0);
    // Without an icon record the name stays empty and the rarity below falls back to 1.
    const { propCnf, name } = icon ? PropItemInfo.getPropData(icon) : { name: '' };
    // Having just enough counts as enough: 5 needed and 5 held is green, 4 held is red.
    const colour = num > hasNum ? ColorUtil.NEW_COMMON_RED : ColorUtil.NEW_COMMON_GREEN;
    // English and Indonesian take the smaller lettering; every other language, and an unset one,
    // takes the Chinese state.
    this.state = ['en', 'id'].includes(AppVars.lang ?? '') ? 'eng' : 'chinese';
    costItem.data = icon;
    nameLab.text = name;
    ColorUtil.setColorByQuality(nameLab, propCnf?.Rare ?? 1);
    // This call isn't given the text, so the name has to be in the label before it.
    fitWords(nameLab, SIZE, WIDTH);
    // Only the shown texts go through transNum(); the colour was chosen from the raw amounts.
    const [held, need] = [hasNum, num].map((count) => CommonUtils.transNum(count));
    labCount.runs = TextFlow(StringUtils.format(Lang.HERO_DETEILS_NEED, colour, held, need));
  }
}
