/*
 * Draws one cost of a rune as what the player has against what is needed. An item and a hero have
 * their own pictures in the same place, and `Type` decides which is filled and shown. The row only
 * displays: taps are left to the list around it.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { colours, onInk } from '../../ui/kit/look';
import type { RuneCost } from './ImmortalHelper';

const skin = {
  self: { is: 'Self', width: 120, height: 132, childrenTouchable: false },
  item: { is: 'BasePropItem', midX: 0, top: 0, scale: 0.94 },
  heroItem: { is: 'AvatarItemView', midX: 0, top: 0 },
  imgAdd: { is: 'Picture', midX: 0, top: 28, width: 40, height: 40, source: 'kit/plus' },
  labNum: { is: 'Label', ...onInk.strong, midX: 0, bottom: 0 },
} satisfies Parts;

/** What a rune costs: an item, or heroes whom the player chooses. */
export class ImmorRuneActCostItem extends BaseItemRender<RuneCost, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, heroItem, imgAdd, labNum } = this.ui;
    const { Type, itemNo, needNum, hasNum, heroRare = 1 } = this.data, isHero = Type === 'hero', isShort = hasNum < needNum;
    item.visible = !isHero;
    heroItem.visible = isHero;
    // The record is made up from the hero number and rank just to draw the portrait; it is no hero
    // of the player.
    if (isHero) heroItem.data = Object.assign(new HeroItemInfo(itemNo), { Rare: heroRare });
    else item.data = PropItemInfo.createCfgItem(itemNo, 0);
    heroItem.heroLvLabVisibel = false;
    heroItem.alpha = isShort ? 0.5 : 1;
    // The plus invites the player to choose, which is done for heroes only, and goes once enough
    // are chosen.
    imgAdd.visible = isHero && isShort;
    labNum.text = `${CommonUtils.transNum(hasNum)}/${needNum}`;
    labNum.colour = isShort ? colours.ink.bad : colours.ink.good;
  }
}
