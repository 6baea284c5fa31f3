/*
 * Draws one cost of a step as an icon with held and needed amounts. Items are counted in the bag,
 * copies of the hero in the choice that ExclusiveEquModel shares with the window. The numbers are
 * read only when data is set, so a changed choice shows once the window fills its list again.
 */
import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { colours, onPaper } from '../../../ui/kit/look';
import type { ExclusiveCost } from './ExclusiveEquipHelper';
import { ExclusiveEquModel } from './ExclusiveEquModel';

const skin = {
  self: { is: 'Self', width: 120, height: 138, childrenTouchable: false },
  item: { is: 'BasePropItem', midX: 0, top: 0 },
  heroItem: { is: 'AvatarItemView', midX: 0, top: 0 },
  imgAdd: { is: 'Picture', midX: 0, top: 28, width: 40, height: 40, source: 'kit/plus' },
  labNum: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 0 },
} satisfies Parts;

/** A thing that a step of an exclusive item costs, or copies of the hero. */
export class ExclusiveEqCostItem extends BaseItemRender<ExclusiveCost, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, heroItem, imgAdd, labNum } = this.ui;
    const { Type, itemNo, num, rare = 1 } = this.data;
    const isHero = Type === 'hero';
    // For copies only those put in count, not those the player owns: with three owned and none
    // chosen, a need of 1 reads 0/1.
    const held = isHero ? ExclusiveEquModel.ins().sellectHeroArr.length : BagModel.ins().getItemNum(itemNo);
    item.visible = !isHero;
    heroItem.visible = isHero;
    // A hero made just for the picture, with the rank the cost asks for, or 1 if it names none.
    if (isHero) heroItem.data = Object.assign(new HeroItemInfo(itemNo), { Rare: rare });
    else item.data = PropItemInfo.createCfgItem(itemNo, 0);
    heroItem.heroLvLabVisibel = false;
    heroItem.alpha = held < num ? 0.5 : 1;
    // The plus invites the player to choose and goes away once enough copies are in; items that
    // are short show only the colour.
    imgAdd.visible = isHero && held < num;
    labNum.text = `${CommonUtils.transNum(held)}/${num}`;
    labNum.colour = held < num ? colours.paper.bad : colours.paper.good;
  }
}
