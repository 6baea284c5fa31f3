/*
 * Fills one row of the difficulty table from its JetHardDegree record. The texts come from the
 * row's own data, while the colour also depends on the player's current difficulty in RelicModel.
 * That is read when the data is set, so nothing here recolours a row until it gets data again.
 */
import type { JetHardDegree } from '../../../../build/types/tables';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { colours, full, onPaper } from '../../../ui/kit/look';
import { RelicModel } from '../RelicModel';

const SHORT_FROM = 1;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 62 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labHard: { is: 'Label', ...onPaper.strong, left: 0, width: 220, midY: 0, alignX: 'middle' },
  labPower: { is: 'Label', ...onPaper.strong, midX: 0, width: 200, midY: 0, alignX: 'middle' },
  labReward: { is: 'Label', ...onPaper.strong, right: 0, width: 180, midY: 0, alignX: 'middle' },
} satisfies Parts;

/** A difficulty of the relic tower. */
export class RelicTowerHardItem extends BaseItemRender<JetHardDegree, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgBack, labHard, labPower, labReward } = this.ui, { HardNo, Showlevel, SubHardNo, StartScore, RewardCoefficient } = this.data;
    // Without board info own is 0, so a row with a HardNo above 0 gets the plain word colour.
    const own = RelicModel.ins().uiInfo?.hard_no ?? 0, { good, word, weak } = colours.paper;
    imgBack.visible = this.itemIndex % 2 === 1;
    labHard.text = StringUtils.format(Lang.RELIC_TOWER_TXT_LEVEL, Showlevel, SubHardNo);
    labPower.text = CommonUtils.transNum(StartScore, SHORT_FROM);
    labReward.text = `${RewardCoefficient}`;
    // With own at 3, row 3 is good, row 4 and above are word, rows 1 and 2 are weak.
    for (const label of [labHard, labPower, labReward]) label.colour = HardNo === own ? good : HardNo > own ? word : weak;
  }
}
