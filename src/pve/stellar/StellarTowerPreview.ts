/*
 * Shows a picture of the tower, a description, and the layer of the sky crack from which it opens.
 * All but that last label is fixed in the skin. The label is filled once, from the configuration,
 * so the window asks the server for nothing.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onInk, onPaper } from '../../ui/kit/look';

/**
 * The stage ends at 84 + 340 = 424 and the description is placed by its own number, 446. Whoever
 * changes the height of the stage has to move the label too.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 560, title: '星辰塔', parts: {
      stage: { is: 'Ink', ...across, top: 84, height: 340, parts: {
        imgScene: { is: 'Picture', left: 4, right: 4, top: 4, bottom: 4, source: 'ui2/bg/stellar_tower.jpg' },
        imgTower: { is: 'Picture', midX: 0, top: 50, width: 180, height: 180, source: 'icon/funcicons/stars.png' },
      opens: { is: 'Ink', left: 4, right: 4, bottom: 4, height: 60, parts: { labOpen: { is: 'Label', ...onInk.body, midX: 0, midY: 0 } } },
      } },
      labDesc: { is: 'Label', ...onPaper.body, left: 40, right: 40, top: 446, lineGap: 8, text: '塔中每层都有一位首领镇守。登上塔顶后，可反复挑战终层首领，比拼本月的最高伤害。' },
    },
  },
} satisfies Parts;

/** What waits on the map of the sky crack, and from when on. */
export class StellarTowerPreview extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // `StellarTowerModel.checkIsOpen` compares the player's progress with the same `OpenLevel`, so
    // the text and the rule change together.
    const layer = CommonUtils.transNumToCHN(Conf.SkyCrackTowerCnf.OpenLevel);
    this.ui.labOpen.runs = TextFlow(StringUtils.format(Lang.STELLAR_PREVIEW, layer));
  }
}
