/*
 * Draws one rank of a hero: its stars, its coloured name, the highest grade it allows and a tick
 * if he has reached it. The values come ready from the window's list, and nothing is worked out
 * about the hero here.
 */
import type { Parts } from '../../../engine';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import { onPaper, rowBack } from '../../../ui/kit/look';
import type { RareTitle } from './HeroRareTitlesView';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 84 },
  imgBack: rowBack,
  imgStars: { is: 'Picture', left: 18, midY: 0, width: 150, height: 34 },
  labName: { is: 'Label', ...onPaper.heading, left: 190, midY: 0 },
  labCap: { is: 'Label', ...onPaper.body, right: 66, midY: 0 },
  imgTick: { is: 'Picture', right: 18, midY: 0, width: 34, height: 34, source: 'kit/check-on' },
} satisfies Parts;

export class RareTitleRow extends BaseItemRender<RareTitle, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgStars, labName, labCap, imgTick } = this.ui;
    const { rare, isReached, gradeMax } = this.data;
    HeroConfigsHelper.setRareStarIcon(imgStars, rare);
    labName.text = HeroConfigsHelper.getRareName(rare);
    labName.colour = ColorUtil.getColorByQuality(rare, true);
    labCap.text = `等级上限 ${gradeMax}`;
    // Set both ways, since the skin shows the tick by default and a row given new data would
    // otherwise keep the old state.
    imgTick.visible = isReached;
  }
}
