/*
 * Draws one row of the list of camps: emblem, name, the layer and wave reached, and a badge for
 * the camp that is open. The row only reads the camp it is given, and fills its parts anew when
 * that changes.
 */
import type { camplongfight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { onPaper, rowBack } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 126 },
  imgBack: rowBack,
  imgCamp: { is: 'Picture', left: 26, midY: 0, width: 64, height: 64 },
  labName: { is: 'Label', ...onPaper.heading, left: 114, top: 28 },
  labFar: { is: 'Label', ...onPaper.body, left: 114, bottom: 26 },
  imgOpen: { is: 'Badge', colour: 'gold', right: 28, midY: 0, text: '本期开放' },
} satisfies Parts;

/** How far the player has come with a camp. */
export class EndLessCampAllItem extends BaseItemRender<camplongfight.Camp, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgCamp, labName, labFar, imgOpen } = this.ui, { camp, level, wave, isOpen } = this.data;
    // The number of the camp is part of the picture's name, so camp 3 needs com_camp_3_png.
    imgCamp.source = `com_camp_${camp}_png`;
    labName.text = HeroConfigsHelper.getCampName(camp);
    // A wave of 0 or none counts as not begun and gets the other text, even if a level is set.
    labFar.text = wave ? StringUtils.format(Lang.CAMPENDLESS_FAR, level, wave) : Lang.LILIAN_TIPS_5;
    // isOpen is a number, and the badge shows for exactly 1.
    imgOpen.visible = isOpen === 1;
  }
}
