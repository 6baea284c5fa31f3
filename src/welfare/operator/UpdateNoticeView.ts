/*
 * Shows the announcement that YYActsCtrl passes on once the server's notice has come through the
 * model. Title and words are set in open, since they belong to the message handed in and not to
 * the skin.
 */
import type { wizcmd } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, parts: {
      scroll: { is: 'ListBox', ...across, top: 96, bottom: 40, parts: {
        grpWords: { is: 'Group', left: 0, right: 0, parts: { labWords: { is: 'Label', ...onPaper.body, left: 0, right: 0, lineGap: 12 } } },
      } },
    },
  },
} satisfies Parts;

/** What is new in this version. */
export class UpdateNoticeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open({ title, content }: wizcmd.S2c_activity_announce): void {
    super.open();
    this.setTitle(title);
    // TextFlow turns the text into runs, which lets one label mix styles.
    this.ui.labWords.runs = TextFlow(content);
  }
}
