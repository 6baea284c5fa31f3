/*
 * Shows how many blessings the hero has, what one brings and what all bring together. The count
 * comes from the board in RelicModel, the limit and the attribute row from the config tables. Both
 * posts that replace the board trigger a redraw, so the count follows it while the window is open.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 380, title: '遗迹祝福', parts: {
      labNow: { is: 'Label', ...onPaper.heading, midX: 0, top: 100 },
      imgLine: { is: 'Divider', ...across, top: 150 },
      labDesc: { is: 'Label', ...onPaper.body, ...across, top: 184, lineGap: 8 },
      labSum: { is: 'Label', ...onPaper.good, midX: 0, bottom: 48 },
    },
  },
} satisfies Parts;

/**
 * Divides the table's rates for display: a rate of 250 reads as 2.5.
 */
const PERCENT = 100;

/** What the blessings do that the hero has gathered. */
export class RelicBuffCntDescView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const model = RelicModel.ins();
    this.refreshOn(this.show, model.postMapUpdate, model.postUiInfo);
  }

  private show() {
    const { labNow, labDesc, labSum } = this.ui, { MaxBuffCnt, BuffAttrNo } = RelicHelp.baseCnf;
    // Without a board the count is 0, and so are both sums.
    const count = RelicModel.ins().uiInfo?.buff_cnt ?? 0;
    // If the table has no such row, both rates fall back to 0 and the texts can still be
    // formatted.
    const { AckRate = 0, MaxHpRate = 0 } = Conf.JetAttrData[BuffAttrNo] ?? {};
    labNow.runs = TextFlow(StringUtils.format(Lang.RELIC_TOWER_BUFF_NOW, count, MaxBuffCnt));
    labDesc.text = StringUtils.format(Lang.RELIC_TOWER_BUFF_DESC, AckRate / PERCENT, MaxHpRate / PERCENT);
    // Blessings add up and do not compound: 3 of them at a rate of 250 give 750 / 100 = 7.5.
    labSum.text = StringUtils.format(Lang.RELIC_TOWER_BUFF_SUM, (count * AckRate) / PERCENT, (count * MaxHpRate) / PERCENT);
  }
}
