/*
 * Shows one piece in a list of what can be had: its icon and attributes from the tables, a badge
 * if it is the best for the hero, and how many the bag holds.
 */
import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil } from '../../../records/AttrUtil';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { full, onInk } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 164 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  item: { is: 'PotentialIconItem', left: 46, top: 16 },
  labAttr: { is: 'Label', ...onInk.body, left: 220, midY: 0, lineGap: 12 },
  badgeBest: { is: 'Badge', right: 16, top: 14, text: '推荐', colour: 'gold' },
  labHas: { is: 'Label', ...onInk.note, right: 20, bottom: 16 },
} satisfies Parts;

/** A piece by its item, and whether it suits the hero best. */
export interface IllPiece {
  /**
   * Just the item number is needed, so pieces the player doesn't own can be listed too.
   */
  no: number;
  isBest: boolean;
}

/** What a rarity of a type brings. */
export class PotentialIllRow extends BaseItemRender<IllPiece, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, labAttr, badgeBest, labHas } = this.ui;
    const { no, isBest } = this.data;
    const count = BagModel.ins().getItemNum(no);
    item.data = PropItemInfo.createCfgItem(no, 0);
    // One attribute to a line, each as its name and what it adds.
    labAttr.text = AttrUtil.getAttrArr(AttrUtil.getEquipAttrs(no)).map(({ attrName, attrValue }) => `${attrName}　+${attrValue}`).join('\n');
    badgeBest.visible = isBest;
    // With 3 in the bag it tells the count; 0 reads as not yet obtained.
    labHas.text = count ? `拥有 ${count}` : '未获得';
  }
}
