/*
 * Announces that two wares resonate, using the shared rise window with one ware on each side and
 * the pair's attributes as steps.
 */
import { Conf } from '../../framework/config/Conf';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RiseView } from '../../ui/reward/RiseView';
import { stepsOf } from './wareSums';

/**
 * Builds the picture from the item that belongs to the ware, not from the ware's own number.
 */
const iconOf = (no: number) => PropItemInfo.createCfgItem(Conf.MagicData[no]!.ItemNo, 1, false)!;

/** Two wares resonate from now on. */
export class MagicWareGMingSucView extends RiseView {
  override open(id: number): void {
    super.open();
    const { MagicNo1, MagicNo2, MagicBoxAttrNo, HeroAttrNo } = Conf.MagicResonance[id]!, { MagicBaseAttr } = Conf;
    this.show({
      title: 'img_js_jiesuan_gongmingchenggong_ysz_png', before: iconOf(MagicNo1), after: iconOf(MagicNo2),
      steps: stepsOf({ attr: MagicBaseAttr[MagicBoxAttrNo]!, heroAttr: MagicBaseAttr[HeroAttrNo]! }),
    });
    // Hidden because the two pictures are partners, not one thing before and after a rise.
    DisplayUtils.setVisibleAndLayout(this.ui.imgTo, false);
  }
}
