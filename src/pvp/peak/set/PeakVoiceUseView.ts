/*
 * Announces a voice that an item has brought, showing the item and the words of the voice. `open`
 * finds the voice by the item's number, and the button leads on to the settings, where it can be
 * chosen.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper } from '../../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 440, title: '获得语音', parts: {
      item: { is: 'BasePropItemBig', midX: 0, top: 92 },
      lblText: { is: 'Label', ...onPaper.heading, midX: 0, top: 246, maxWidth: 560, alignX: 'middle' },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 30, label: '前往选用' },
    },
  },
} satisfies Parts;

/** An item has brought a voice. */
export class PeakVoiceUseView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnGo, () => {
      // Opens the settings before this window closes itself; the new voice isn't selected on the
      // way.
      Vopen('PeakSetView');
      this.closeSelf();
    });
  }

  override open(itemNo: number): void {
    super.open();
    // The table is searched by item, since the caller knows only that number. If no voice belongs
    // to it, the item is still shown and the text stays empty.
    const { item, lblText } = this.ui, voice = Object.values(Conf.PlatformWarVoice).find(({ ItemNo }) => ItemNo === itemNo);
    item.data = PropItemInfo.createCfgItem(itemNo, 1, false);
    lblText.runs = TextFlow(voice?.Text ?? '');
  }
}
