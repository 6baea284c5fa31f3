/*
 * Draws one row of the chance list from a TavernHeroInfo: the hero's icon, name and chance.
 * dataChanged sets all of them anew, so nothing of an earlier hero stays when a row gets other
 * data.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper, rowBack } from '../../ui/kit/look';
import type { TavernHeroInfo } from './TavernHeroInfo';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 100 },
  imgBack: rowBack,
  item: { is: 'BasePropItem', left: 16, midY: 0, scale: 0.82 },
  labName: { is: 'Label', ...onPaper.heading, left: 118, midY: 0 },
  labRate: { is: 'Label', ...onPaper.strong, right: 24, midY: 0 },
} satisfies Parts;

/** A hero, and how likely he is. */
export class TavernRateItem extends BaseItemRender<TavernHeroInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, labName, labRate } = this.ui, { HeroNo, Rare, Rate } = this.data;
    item.data = PropItemInfo.createHeroItem({ HeroNo, Rare });
    item.setHeroGrade(false);
    labName.text = Conf.HeroData[HeroNo]?.Name ?? '';
    // The colour goes by Rare, the rank at which he is drawn, and not by Rarity.
    ColorUtil.setColorByQuality(labName, Rare, true);
    // Rate is already a percentage in text, so "0" reads 0%.
    labRate.text = `${Rate}%`;
  }
}
