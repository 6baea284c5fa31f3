/*
 * Asks whether the guild should be called to win back what a plunderer took. Opening it with a
 * record fills in the plunderer's name and the loss, and keeps the record's index. The button
 * sends that index through OreCtrl and closes the window.
 */
import type { ore_battle } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { asText, TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper } from '../../../ui/kit/look';
import { OreCtrl } from '../OreCtrl';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 620, height: 480, title: '求援', parts: {
      labWords: { is: 'Label', ...onPaper.body, midX: 0, top: 92, alignX: 'middle', lineGap: 12, maxWidth: 540 },
      itemLost: { is: 'BasePropItemBigWithName', midX: 0, top: 188 },
      btnSend: { is: 'GoldButton', midX: 0, bottom: 36 },
    },
  },
} satisfies Parts;

/** What was lost to a plunderer: shall the guild win it back? */
export class OreAidTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * The log_index of the record on show, 0 until open has run. The button is wired in initUI,
   * which receives no record, so its handler reads the index from here when touched.
   */
  private report = 0;

  override initUI(): void {
    super.initUI();
    const { btnSend } = this.ui;
    btnSend.label = Lang.ORE_AID_SEND_TO_GUILD;
    this.addTouchEvent(btnSend, () => {
      OreCtrl.ins().sendLaunchAid(this.report);
      // Closes at once, without waiting for an answer to the request.
      this.closeSelf();
    });
  }

  /**
   * A record without a name or a loss still opens: the defaults give an empty name and an amount
   * of 0.
   */
  override open({ log_index, r_name = '', sub_barry = 0 }: ore_battle.Report): void {
    super.open();
    this.report = log_index;
    this.ui.labWords.runs = TextFlow(StringUtils.format(Lang.ORE_AID_TIPS_CONTENT, asText(r_name)));
    this.ui.itemLost.data = PropItemInfo.createVirtualdItem('orecoin', sub_barry);
  }
}
