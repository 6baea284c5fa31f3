/*
 * Shows a spirit's stars, score, location and first skill, all looked up by the item number of its
 * bag entry. The same panel serves for the present spirit and for the one with another star, which
 * differ in look by the 'next' state. With null as data it hides.
 */
import type { Parts } from '../../engine';
import { skillText } from '../../bag/tips/skillText';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { full, onPaper } from '../../ui/kit/look';
import { SpiritHelper } from '../spirit/SpiritHelper';

/** A spirit, or what it would be with another star. */
export interface ShownSpirit {
  readonly bag: BagItemInfo;
  /**
   * Changes only the back and the colour of the score. The caller must already pass a bag entry
   * with the item number of the next star, as nothing here works it out.
   */
  readonly isNext?: boolean;
}

const skin = {
  self: { is: 'Self', width: 600, height: 196, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { next: { source: 'kit/row-own' } } },
  item: { is: 'BasePropItem', x: 20, y: 18 },
  labName: { is: 'Label', ...onPaper.heading, size: 26, x: 134, y: 16 },
  stars: { is: 'Stars', x: 134, y: 52, max: 0, size: 28 },
  labScore: { is: 'Label', ...onPaper.strong, right: 24, y: 18, in: { next: onPaper.good } },
  labLocation: { is: 'Label', ...onPaper.note, right: 24, y: 52 },
  imgLine: { is: 'Divider', x: 134, right: 20, y: 88 },
  imgSkill: { is: 'Picture', x: 134, y: 102, width: 76, height: 76 },
  labSkill: { is: 'Label', ...onPaper.strong, size: 22, x: 222, y: 100 },
  labWords: { is: 'Label', ...onPaper.note, size: 20, x: 222, y: 128, width: 358, lineGap: 2 },
} satisfies Parts<'next'>;

/** What a spirit can do, and how well. */
export class SpiritSkillPanel extends BaseItemRender<ShownSpirit | null, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, labName, stars, labScore, labLocation, imgSkill, labSkill, labWords } = this.ui;
    // The old texts stay in place while the panel is hidden; the next spirit overwrites them all.
    this.visible = !!this.data;
    if (!this.data) return;
    // The item number needs a row in both ItemData and ElfTreesInfo, or the destructuring throws.
    // A row without Star counts as 0 stars.
    const { bag, isNext = false } = this.data, { ItemName, Rare, Star = 0 } = Conf.ItemData[bag.ItemNo]!;
    const { Location, Skills } = Conf.ElfTreesInfo[bag.ItemNo]!, { name, icon, text } = skillText(Skills[0]);
    this.state = isNext ? 'next' : '';
    // Star comes from the config row, so that the icon agrees with the stars drawn beside it.
    item.data = Object.assign(SpiritHelper.ItemInfo(bag), { Num: 1, Star });
    labName.text = ItemName;
    labName.colour = ColorUtil.getColorByQuality(Rare);
    stars.value = Star;
    labScore.text = `${Lang.APPREISAL2}${CommonUtils.transNum(SpiritHelper.getSkillScore(bag.ItemNo))}`;
    labLocation.text = Location;
    // A skill without an icon clears the picture, which would otherwise keep that of the spirit
    // shown before.
    imgSkill.source = icon ? PathUtil.getSkillImgPath(icon) : null;
    labSkill.text = name;
    labWords.text = text;
  }
}
